export type Notification = {
  notificationId: number;
  language?: string;
  title?: string;
  /** HTML */
  text?: string;
  startAt?: string;
  endAt?: string;
  /** Known to the phone alone */
  read?: boolean;
};

export type Scenario = {
  id: number;
  siteId?: number;
  name?: string;
  descr?: string;
};

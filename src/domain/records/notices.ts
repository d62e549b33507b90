export type Notification = {
  notificationId: number;
  language?: string;
  title?: string;
  /** HTML */
  text?: string;
  startAt?: string;
  endAt?: string;
  /** Kept on the phone; the cloud does not have it. */
  read?: boolean;
};

export type Scenario = {
  id: number;
  siteId?: number;
  name?: string;
  descr?: string;
};

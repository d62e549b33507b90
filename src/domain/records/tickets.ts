/** An owner's request for support. */
export type Ticket = {
  id: number;
  note?: string;
  userId?: number;
  flagClosed?: boolean;
  /** Until `totalAccessExpDate` the technician may do everything in the installation. */
  totalAccess?: boolean;
  totalAccessExpDate?: string;
  closingDate?: string;
  siteId?: number;
  closingNote?: string;
  updatedAt?: string;
  createdAt?: string;
  userFirstName?: string;
  userLastName?: string;
  userUsername?: string;
  userEmail?: string;
  technicianId?: number;
  technicianUsername?: string;
  technicianEmail?: string;
  technicianFirstName?: string;
  technicianLastName?: string;
  siteName?: string;
  seen?: boolean;
};

export type TicketCreateRequest = {
  /** The one device concerned; absent for the whole installation */
  DeviceIds?: number[];
  FlagClosed: false;
  Note: string;
  SiteId: number;
  StartDate: string;
  TotalAccess: true;
  TotalAccessExpDate: string;
};

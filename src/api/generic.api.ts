import type { Notification } from '../domain/records/notices';
import { type ApiClient, answeredAsSent, answeredBody, type Envelope } from './answers';
import { type FullEnvelope, fieldsOf, transformerGeneric, type Wire } from './devices/generic.transformers';
import { QIRO_DATAXML_API, QIRO_NOTIFICATIONS_API } from './paths';

const transformerNotifications = (body: FullEnvelope<Wire<Omit<Notification, 'read'>>[]>) => ({
  ...transformerGeneric(body),
  data: body.Data.map(
    (notice): Notification => fieldsOf(notice, 'NotificationId', 'Language', 'Title', 'Text', 'StartAt', 'EndAt'),
  ),
});

export const createGenericApi = ({ client }: ApiClient) => ({
  /** The definitions of the boards, which only the board library reads. */
  getDataXml: () => answeredAsSent(client.get<Envelope>(QIRO_DATAXML_API.GET_DATAXML()), ({ data }) => data),

  getNotifications: (appId: string, language: string) =>
    answeredBody(client.get(QIRO_NOTIFICATIONS_API.GET_NOTIFICATIONS(appId, language)), transformerNotifications),
});

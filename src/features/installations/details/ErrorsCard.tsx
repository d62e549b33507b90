import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { MainStackNavigation, OnBehalf } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useTranslation } from '../../../i18n/i18n';
import { NotificationCard, type NotificationCardProps } from '../../../ui';
import { useInstallationErrorsInfo } from './useInstallationErrorsInfo';

const ClosableCard = (props: NotificationCardProps) => {
  const [isClosed, setClosed] = useState(false);
  return isClosed ? null : <NotificationCard {...props} withClose onClosePress={() => setClosed(true)} />;
};

/** Shows how many devices are disconnected, and opens the list of all devices in error. */
export const ErrorsCard = ({ siteId, impersonificationUser }: OnBehalf & { siteId: number }) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation<MainStackNavigation>();
  const { areDevicesOffline, areDevicesNotConfigured, notificationCardEntitlement } = useInstallationErrorsInfo(siteId);
  if (!areDevicesOffline && !areDevicesNotConfigured) return null;

  return (
    <ClosableCard
      // The key changes with the kind of error, so that a card that the user has closed appears again.
      key={`${areDevicesOffline} ${areDevicesNotConfigured}`}
      type={areDevicesOffline ? 'error' : 'warning'}
      customIcon={areDevicesOffline ? 'wifi-off' : undefined}
      title={notificationCardEntitlement}
      linkText={t('INSTALLATION_DETAIL_PAGE.BUTTON_LINK')}
      onLinkPress={() => navigate(MainStackScreen.ERRORS_LIST_INSTALLATION, { siteId, impersonificationUser })}
    />
  );
};

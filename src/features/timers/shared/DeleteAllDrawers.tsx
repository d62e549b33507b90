/*
 * Asks for confirmation before all timers or all special days are deleted. Both exported drawers
 * share one body and differ in icon and text group; the deletion itself is left to the caller's
 * callbacks.
 */
import { useTranslation } from '../../../i18n/i18n';
import { GenericDrawer } from '../../../ui';

export interface DeleteAllDrawerProps {
  onButtonTextPress: () => void;
  onButtonLinkPress: () => void;
}

/**
 * `texts` is the prefix of three translation keys, so a new group needs a `TITLE`, a `DESCRIPTION`
 * and a `BUTTON`.
 */
type Subject = { icon: string; texts: 'DELETE_DRAWER_TIMERS' | 'DELETE_DRAWER_SPECIAL_DAYS' };

const DeleteAllDrawer = ({ icon, texts, onButtonTextPress, onButtonLinkPress }: DeleteAllDrawerProps & Subject) => {
  const { t } = useTranslation();

  return (
    <GenericDrawer
      circleIcon={{ name: icon }}
      title={t(`${texts}.TITLE`)}
      description={t(`${texts}.DESCRIPTION`)}
      buttonText={t(`${texts}.BUTTON`)}
      leftButtonIcon="delete"
      onButtonPress={onButtonTextPress}
      onLinkPress={onButtonLinkPress}
    />
  );
};

export const DeleteDrawerTimers = (props: DeleteAllDrawerProps) => (
  <DeleteAllDrawer icon="timer" texts="DELETE_DRAWER_TIMERS" {...props} />
);

export const DeleteDrawerSpecialDays = (props: DeleteAllDrawerProps) => (
  <DeleteAllDrawer icon="special-day" texts="DELETE_DRAWER_SPECIAL_DAYS" {...props} />
);

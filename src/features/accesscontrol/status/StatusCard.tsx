/*
 * Shows a gateway's status and lets the user start or abort its programming. useGatewayTask
 * supplies the state, and its whole result goes on to useProgramming, so both work from the same
 * task. A press only opens a confirmation; confirming it closes the sheet and then calls start or
 * abort. The button's look follows from the pending flag and the status of the shown task.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { VykaStatus } from '../../../domain/enumerations/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import {
  COLORS,
  GenericDrawer,
  IconWithSideIcon,
  PADDING,
  ProgressButton,
  ProgressButtonVariant,
  Text,
  useBottomSheet,
} from '../../../ui';
import { useGatewayTask } from '../../installations/useGatewayTask';
import { taskInAborting } from '../data/programmingStatus';
import { useProgramming } from './useProgramming';

export interface StatusCardProps {
  deviceId: number;
  /** Shows the status without the programming button. */
  forceHideProgressButton?: boolean;
  /**
   * Called after the first render too, and again whenever the flag or the function itself changes,
   * so pass a stable function. It is not called for other kinds of gateway.
   */
  onVYKACTaskInProgressChanged?: (isTaskInProgress: boolean) => void;
}

/**
 * Typed as strings so that includes accepts whatever status a task carries, also one that is not
 * listed.
 */
const SHOWS_PROGRESS: string[] = [VykaStatus.RUNNING, VykaStatus.ERASING, VykaStatus.WAIT];
const DRAWER_ICON = { name: 'cloud-backup', size: 'statusBig' } as const;

/**
 * The first match wins, so pending hides the real status: RUNNING gives the cancel button, but
 * RUNNING with isPending gives the waiting one. Without a task the status is empty and not in the
 * list above.
 */
const lookOf = (isPending: boolean, status = '') => {
  if (isPending || taskInAborting(status))
    return { variant: ProgressButtonVariant.PENDING, label: 'GLOBAL.WAIT' } as const;
  if (SHOWS_PROGRESS.includes(status))
    return { variant: ProgressButtonVariant.PROGRESS, label: 'GLOBAL.CANCEL' } as const;
  return { variant: ProgressButtonVariant.DEFAULT, label: 'STATUS_SYSTEM.BUTTON' } as const;
};

/** A gateway's status and, for an access-control gateway, the button that programs it. */
export const StatusCard = memo(
  ({ deviceId, forceHideProgressButton = false, onVYKACTaskInProgressChanged }: StatusCardProps) => {
    const { t } = useTranslation();
    const { open, close } = useBottomSheet();
    const gateway = useGatewayTask(deviceId);
    const { isVYKACGw, isTaskInProgress, gwStatusLabel, leftButtonIcon, changes, disableVYKACProgramButton } = gateway;
    const { shownTask, isTaskActive, isPending, start, abort } = useProgramming(deviceId, gateway);
    const { variant, label } = lookOf(isPending, shownTask?.status);

    useEffect(() => {
      if (isVYKACGw) onVYKACTaskInProgressChanged?.(isTaskInProgress);
    }, [isVYKACGw, isTaskInProgress, onVYKACTaskInProgressChanged]);

    const ask = () => {
      // A confirmed start or abort that the status does not reflect yet must not be asked for
      // again.
      if (isPending) return;
      // Keeps the isTaskActive of the render in which the button was pressed. If the task ends
      // while the drawer is open, confirming still calls abort, which clears the pending state
      // once it finds no running task.
      const confirm = () => {
        close();
        if (isTaskActive) abort();
        else start();
      };
      open({
        content: isTaskActive ? (
          <GenericDrawer
            circleIcon={DRAWER_ICON}
            title={t('STATUS_SYSTEM.ABORT_DRAWER.TITLE')}
            description={t('STATUS_SYSTEM.ABORT_DRAWER.DESCRIPTION')}
            buttonText={t('STATUS_SYSTEM.ABORT_DRAWER.BUTTON')}
            leftButtonIcon="close"
            onButtonPress={confirm}
          />
        ) : (
          <GenericDrawer
            circleIcon={DRAWER_ICON}
            title={t('STATUS_SYSTEM.CONFIRM_DRAWER.TITLE')}
            buttonText={t('STATUS_SYSTEM.CONFIRM_DRAWER.BUTTON')}
            onButtonPress={confirm}
          />
        ),
      });
    };

    // Progress counts against 100 steps, so a progress of 40 is step 40 of 100. A status that is
    // too long loses its beginning, and its end stays readable.
    return (
      <View style={styles.card}>
        <IconWithSideIcon
          centerIcon={{ name: leftButtonIcon, size: 'statusBig', color: gwStatusLabel?.iconColor }}
          bottomRightIcon={gwStatusLabel?.iconBadge}
        />
        <Text type="TEXT_B4" numberOfLines={2} ellipsizeMode="head" customStyle={styles.status}>
          {gwStatusLabel?.title}
        </Text>
        {isVYKACGw && !forceHideProgressButton && (
          <ProgressButton
            testID="program"
            variant={variant}
            text={t(label)}
            textType="TEXT_L10"
            icon="backup"
            fixedWidth={140}
            currentStep={shownTask?.progress}
            totalSteps={100}
            warning={changes}
            disabled={disableVYKACProgramButton}
            onPressed={ask}
          />
        )}
      </View>
    );
  },
);
StatusCard.displayName = 'StatusCard';

/**
 * The status text takes the width left over by the icon and the button, which keeps the button at
 * the right edge.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    padding: PADDING.SMALL,
    paddingRight: PADDING.DEFAULT,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.SEPARATOR,
    backgroundColor: COLORS.WHITE,
  },
  status: { flex: 1 },
});

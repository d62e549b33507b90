/*
 * Shows an automation's live state as a pill and, when it or a connected automation has trouble, a
 * warning card that can be closed. One hook supplies the live data for both, and that data also
 * goes to the hook that refreshes the connected automations. The card's visibility is local state
 * that an effect sets again whenever focus, trouble or the connected states change, so closing it
 * lasts until the next such change.
 */
import { useIsFocused } from '@react-navigation/native';
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { AutomationLabelStatusType, StateCategory } from '../../../domain/enumerations/automations';
import { useTranslation } from '../../../i18n/i18n';
import { COLORS, ColoredButtonAutomationStatus, NotificationCard, PADDING, Text } from '../../../ui';
import { TerminalLights } from './TerminalLights';
import { type LiveAutomation, useAutomationStatus } from './useAutomationStatus';
import { useConnectedAutomationsRefresh } from './useConnectedAutomationsRefresh';

export interface AutomationStatusProps extends ViewProps {
  automationId: number;
  /** The connected automation whose status is shown instead of the board's */
  bvqItemId?: number;
  onAutomationStatePress?: () => void;
  /** Shows a loading indicator in the warning card. */
  loaderNotificationLinkPressed?: boolean;
}

const { INPUT_OUTPUT_TYPE, CONNECTED_AUTOMATION_TYPE } = AutomationLabelStatusType;

/**
 * Renders nothing without a label. An input/output type gets the terminal lights beside its pill,
 * while the other types get a heading and, with green power active, a sleep icon.
 */
const StatusRow = ({ live, onPress }: { live: LiveAutomation; onPress?: () => void }) => {
  const { t } = useTranslation();
  // The default covers a category that is undefined; a null would pass through to the pill.
  const { statusLabel, statusCategory = StateCategory.STATE_CATEGORY_UNKNOWN } = live.automationStateLabel;
  if (!statusLabel) return null;

  const pill = { text: statusLabel, state: statusCategory, onPress, style: styles.pill };
  if (live.automationLabelStatusType === INPUT_OUTPUT_TYPE)
    return (
      <View style={styles.row}>
        <ColoredButtonAutomationStatus {...pill} />
        <TerminalLights inputsStatus={live.inputsStatus} outputsStatus={live.outputsStatus} />
      </View>
    );
  return (
    <View style={styles.row}>
      <Text type="TEXT_B2">{t('AUTOMATION_DETAILS.HEADER_TITLE')}</Text>
      <ColoredButtonAutomationStatus
        {...pill}
        leftIcon={live.automationStateGeneral?.greenPowerActive ? 'sleep' : undefined}
      />
    </View>
  );
};

/** The status below the header of an automation's screens: state, terminal lights and, after an error, a warning. */
export const AutomationStatus = memo(
  ({
    automationId,
    bvqItemId,
    onAutomationStatePress,
    loaderNotificationLinkPressed,
    ...others
  }: AutomationStatusProps) => {
    const { t } = useTranslation();
    const isFocused = useIsFocused();
    const live = useAutomationStatus(automationId, bvqItemId);
    useConnectedAutomationsRefresh(automationId, live, isFocused);

    const { isAutomationOffline, automationLabelStatusType, automationStateLabel } = live;
    const hasTrouble = !!live.isInError || live.isAutomationConnectedInError();
    const connected = live.automationState?.state?.connectedAutomations;
    // An empty list becomes undefined to keep the effect's dependency stable. If each poll
    // delivered a new `[]`, its new reference would rerun the effect and reopen a card the user
    // has just closed.
    const connectedStates = connected?.length ? connected : undefined;

    const [isWarningShown, setWarningShown] = useState(false);
    // biome-ignore lint/correctness/useExhaustiveDependencies: a new state of a connected automation reopens a closed card
    useEffect(() => {
      // Nothing changes while the screen is out of focus. On return, the card opens again if the
      // trouble persists, even if it was closed before, and it disappears once the trouble is
      // over.
      if (isFocused) setWarningShown(hasTrouble);
    }, [isFocused, hasTrouble, connectedStates]);

    // Used when the state has no title of its own. An empty title counts as none too, because the
    // card picks between them with `||`.
    const generalTitle =
      automationLabelStatusType === CONNECTED_AUTOMATION_TYPE
        ? 'AUTOMATION_DETAILS.CONNECTED_AUTOMATION_ERROR_TITLE'
        : 'AUTOMATION_DETAILS.ERROR_TITLE';

    return (
      <View {...others}>
        <StatusRow live={live} onPress={onAutomationStatePress} />
        {isWarningShown && (
          <NotificationCard
            withClose
            type={isAutomationOffline ? 'error' : 'warning'}
            customIcon={isAutomationOffline ? 'wifi-off' : 'warning-icon'}
            title={automationStateLabel.title || t(generalTitle)}
            loader={loaderNotificationLinkPressed}
            onClosePress={() => setWarningShown(false)}
            style={styles.warning}
          />
        )}
      </View>
    );
  },
);
// The component is an arrow function passed straight to `memo`, so it has no name of its own to
// show in React's developer tools.
AutomationStatus.displayName = 'AutomationStatus';

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: PADDING.DEFAULT,
    paddingHorizontal: PADDING.DEFAULT,
    paddingVertical: PADDING.SMALL,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.SEPARATOR,
  },
  pill: { flexShrink: 1 },
  warning: { marginVertical: PADDING.SMALL, marginHorizontal: PADDING.DEFAULT },
});

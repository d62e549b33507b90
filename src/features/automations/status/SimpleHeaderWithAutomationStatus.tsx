import { StyleSheet, View } from 'react-native';
import { SimpleHeader, type SimpleHeaderProps } from '../../../ui';
import { AutomationStatus, type AutomationStatusProps } from './AutomationStatus';

interface SimpleHeaderWithAutomationStatusProps
  extends Pick<SimpleHeaderProps, 'title' | 'onBackPress' | 'rightItems'>,
    Pick<
      AutomationStatusProps,
      'automationId' | 'bvqItemId' | 'onAutomationStatePress' | 'loaderNotificationLinkPressed'
    > {
  /** Leaves no gap between the status and the screen's content. */
  removePadding?: boolean;
}

/** The header of the screens that are opened from an automation. */
export const SimpleHeaderWithAutomationStatus = ({
  title,
  onBackPress,
  rightItems,
  removePadding = false,
  ...banner
}: SimpleHeaderWithAutomationStatusProps) => (
  <View>
    <SimpleHeader title={title} onBackPress={onBackPress} rightItems={rightItems} />
    <AutomationStatus {...banner} style={removePadding ? undefined : styles.spaced} />
  </View>
);

const styles = StyleSheet.create({ spaced: { marginBottom: 10 } });

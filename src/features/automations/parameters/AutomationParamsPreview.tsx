/*
 * Shows the terminals of one settings category as cards, in one or two sections. `useSetting`
 * derives both lists from the category in the route: plain terminals, and terminals whose settings
 * are bitmasks. Each entry carries the setting and filter that describe it, and a press passes
 * these to the details screen, where the values are edited.
 */
import { useIsFocused } from '@react-navigation/native';
import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { technicianQiroKeySelectors } from '../../../local/qiroKey';
import { RowSeparator, ScreenContainer, Text, useBusyOverlay } from '../../../ui';
import { HelpRow } from '../HelpRow';
import { screenStyles } from '../screenStyles';
import { SimpleHeaderWithAutomationStatus } from '../status/SimpleHeaderWithAutomationStatus';
import { PreviewSettingCard, PreviewSettingCardType } from './PreviewSettingCard';
import type { PreviewEntry } from './settingPreviews';
import { useSetting } from './useSetting';

interface SectionProps<Entry> {
  heading?: string;
  /**
   * Undefined means that the section does not exist, which differs from an empty list.
   */
  entries?: Entry[];
  renderCard: (entry: Entry) => ReactNode;
}

/**
 * Without `entries` nothing is rendered, not even the heading. An empty array still passes the
 * check, so its heading appears with no cards below. The label serves as the key and must
 * therefore be unique within a section. Separators go before each entry but the first, so three
 * entries get two.
 */
const Section = <Entry extends PreviewEntry>({ heading, entries, renderCard }: SectionProps<Entry>) =>
  entries && (
    <View>
      {!!heading && (
        <Text type="TEXT_B2" role="heading">
          {heading}
        </Text>
      )}
      {entries.map((entry, position) => (
        <Fragment key={entry.label}>
          {position > 0 && <RowSeparator />}
          {renderCard(entry)}
        </Fragment>
      ))}
    </View>
  );

/** Lists the inputs, outputs or bus selectors of a board. A press opens the settings of one. */
export const AutomationParamsPreview = ({
  route,
  navigation,
}: MainStackProps<MainStackScreen.AUTOMATION_PARAMS_PREVIEW>) => {
  const { setting, automationId, impersonificationUser } = route.params;
  const { t } = useTranslation();
  // No `filterParams` here, because this screen needs the terminals of the whole category to build
  // its cards.
  const { previewFilteredSettings, previewFilteredBitmask } = useSetting({
    settingSelected: setting,
    deviceId: automationId,
  });
  // A stack keeps this screen mounted while the details screen lies on top of it. The focus is
  // passed along so that the overlay can depend on whether this screen is the one in front.
  useBusyOverlay(useAppSelector(technicianQiroKeySelectors.getUpdateSettingsLoader), useIsFocused());

  // Uses the setting of the entry and not the one from the route. It has to travel together with
  // the entry's `filterParams`, since the details screen feeds both to `useSetting` to find the
  // items of that terminal.
  const openTerminal = ({ automationParamsSetting, filterParams }: PreviewEntry) =>
    navigation.navigate(MainStackScreen.AUTOMATION_PARAMS_DETAILS, {
      setting: automationParamsSetting,
      automationId,
      impersonificationUser,
      filterParams,
    });

  return (
    <ScreenContainer
      needKeyboardAvoiding={false}
      header={
        <SimpleHeaderWithAutomationStatus
          automationId={automationId}
          title={setting.description}
          onBackPress={navigation.goBack}
        />
      }
    >
      <View style={screenStyles.page}>
        <Section
          // The first section has a heading only if there is a second one.
          heading={previewFilteredBitmask && setting.description}
          entries={previewFilteredSettings}
          renderCard={(entry) => (
            <PreviewSettingCard
              type={PreviewSettingCardType.IO}
              label={entry.label}
              status={entry.status}
              onPress={() => openTerminal(entry)}
            />
          )}
        />
        <Section
          heading={t('PREVIEW_SETTING_PAGE.BITMASK_INPUT_OUTPUT_CMD')}
          entries={previewFilteredBitmask}
          renderCard={(entry) => (
            <PreviewSettingCard
              type={PreviewSettingCardType.BITMASK}
              label={entry.label}
              statusGroup1={entry.statusGroupOutputCmd}
              statusGroup2={entry.statusGroupConnectedAutomCmd}
              onPress={() => openTerminal(entry)}
            />
          )}
        />
        <HelpRow />
      </View>
    </ScreenContainer>
  );
};

/*
 * Composes the header from a back button, title, subtitle and optional parts, each of which
 * appears only if its props are given. The subtitle is built once and placed according to whether
 * there is progress to show. Search text from `HeaderSearch` is turned into matching transmitters
 * here, so callers receive records and not text. The synchronisation button and the automation's
 * details are delegated to their own components.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DeviceTypeHeader } from '../../domain/enumerations/devices';
import type { Transmitter } from '../../domain/records/boardUsers';
import type { Installation } from '../../domain/records/installations';
import { useTranslation } from '../../i18n/i18n';
import { ButtonIcon, COLORS, MARGIN, PADDING, StepProgressBar, Text } from '../../ui';
import { type AutomationDetails, HeaderDetails } from './HeaderDetails';
import { HeaderSearch } from './HeaderSearch';
import { SyncBoardUsers, type SyncBoardUsersProps } from './SyncBoardUsers';

export interface InstallationHeaderProps extends ViewProps {
  installation?: Installation;
  isLocal?: boolean;
  /** Defaults to the installation's name. */
  title?: string;
  /** Defaults to a text that says whether the installation is local; an empty text replaces that too. */
  description?: string;
  /**
   * Label of the foldable details; it has no effect without `automationDetails`.
   */
  subDescription?: string;
  onPressBack?: () => void;
  /**
   * The automation's details appear only for `Installation`, which is also the default.
   */
  type?: DeviceTypeHeader;
  /** Opens the screen's menu; without it there is no menu button. */
  hasDots?: () => void;
  /**
   * While this is undefined, typing in the search field does not call `onSearch`.
   */
  transmitters?: Transmitter[];
  /** Receives the transmitters whose names match the search; without it there is no search field. */
  onSearch?: (found: Transmitter[]) => void;
  /**
   * On a scale of 0 to 100. Zero already counts as progress and shows an empty bar; only
   * `undefined` leaves the bar out.
   */
  progressPercentage?: number;
  /**
   * Printed as given beside the subtitle, independently of `progressPercentage`.
   */
  totalPercentage?: string;
  automationDetails?: AutomationDetails;
  isVirtualDevice?: boolean;
  /**
   * Takes effect only together with `syncBoardUsersProps`; either one alone shows no button.
   */
  showSyncBoardUsersTask?: boolean;
  syncBoardUsersProps?: SyncBoardUsersProps;
}

/**
 * Matches any part of the name, ignoring case. A transmitter without a name never matches a text,
 * but an empty text returns the same array unfiltered, so it is listed then.
 */
const search = (transmitters: Transmitter[], text: string) =>
  text ? transmitters.filter(({ name }) => name?.toLowerCase().includes(text.toLowerCase())) : transmitters;

/** The header of the screens of an installation, of an automation and of its board users. */
export const InstallationHeader = memo(
  ({
    installation,
    isLocal = false,
    title,
    description,
    subDescription,
    onPressBack,
    type = DeviceTypeHeader.Installation,
    hasDots,
    transmitters,
    onSearch,
    progressPercentage,
    totalPercentage,
    automationDetails,
    isVirtualDevice = false,
    showSyncBoardUsersTask = false,
    syncBoardUsersProps,
    ...others
  }: InstallationHeaderProps) => {
    const { t } = useTranslation();
    // Added to the top padding so that the content starts below the status bar or notch while the
    // background reaches the screen's edge.
    const { top } = useSafeAreaInsets();
    // Moves the subtitle: without progress it sits in the title's column beside the menu button,
    // with progress it takes the full width directly above the bar.
    const hasProgress = progressPercentage !== undefined;
    // `??` keeps an empty description, which blanks the subtitle, whereas the title below uses
    // `||`, so an empty title falls back to the installation's name.
    const subtitle = (
      <View style={[styles.subtitleRow, hasProgress && styles.aboveProgress]}>
        <Text type="TEXT_L10" numberOfLines={2} customStyle={styles.subtitle}>
          {description ??
            t(
              isLocal ? 'HEADERS.INSTALLATION_DETAIL_SUBTITLE_LOCAL' : 'HEADERS.INSTALLATION_DETAIL_SUBTITLE_CONNECTED',
            )}
        </Text>
        {!!totalPercentage && (
          <Text type="TEXT_L10" customStyle={styles.subtitle}>
            {totalPercentage}
          </Text>
        )}
      </View>
    );

    // `others` is spread after `style`, so a style from the caller replaces the header's own,
    // padding and background included.
    return (
      <View style={[styles.header, { paddingTop: top + PADDING.CONNECTION_STATUS_TOP }]} {...others}>
        <View style={styles.topRow}>
          <ButtonIcon iconName="arrow-left" variant="secondary" darkTheme onPress={onPressBack} style={styles.back} />
          {showSyncBoardUsersTask && syncBoardUsersProps && <SyncBoardUsers {...syncBoardUsersProps} />}
        </View>
        <View style={styles.titleRow}>
          <View style={styles.texts}>
            <Text type="TEXT_H3" role="heading" isDarkTheme numberOfLines={2}>
              {title || installation?.name}
            </Text>
            {!hasProgress && subtitle}
          </View>
          {hasDots && <ButtonIcon iconName="more" variant="secondary" darkTheme onPress={hasDots} />}
        </View>
        {hasProgress && subtitle}
        {hasProgress && <StepProgressBar currentStep={progressPercentage} totalSteps={100} style={styles.progress} />}
        {onSearch && <HeaderSearch onSearch={(text) => transmitters && onSearch(search(transmitters, text))} />}
        {type === DeviceTypeHeader.Installation && automationDetails && (
          <HeaderDetails
            automation={automationDetails}
            isVirtualDevice={isVirtualDevice}
            subDescription={subDescription}
            description={installation?.description}
          />
        )}
      </View>
    );
  },
);
// `memo` wraps an anonymous arrow function, so React's tools would have no name to show without
// this.
InstallationHeader.displayName = 'InstallationHeader';

const styles = StyleSheet.create({
  header: {
    paddingHorizontal: PADDING.DEFAULT,
    paddingBottom: PADDING.DEFAULT,
    backgroundColor: COLORS.BG_QIRO,
  },
  topRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: MARGIN.DEFAULT / 2,
  },
  // Aligns the arrow with the title's first letter.
  back: { marginLeft: -8 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL },
  texts: { flex: 1 },
  subtitleRow: { flexDirection: 'row', gap: MARGIN.SMALL },
  aboveProgress: { justifyContent: 'space-between', marginTop: 12 },
  subtitle: { flexShrink: 1, color: COLORS.PRIMARY_DARK_BLUE_6 },
  progress: { marginTop: 2 },
});

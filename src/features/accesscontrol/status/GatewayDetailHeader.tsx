/*
 * Draws the band at the top of a gateway screen and, on request, the status card below it. Nearly
 * every part depends on a prop: a missing callback, text or percentage leaves out its button, line
 * or bar. The identifier of the given device is used to look the device up in the store, and that
 * copy supplies the name, the description and the details in the fold.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import type { SiteDevice } from '../../../domain/records/installations';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonIcon, COLORS, type Color, MARGIN, PADDING, Text, TwoValueProgressBar } from '../../../ui';
import { DetailColumns, HeaderFold } from '../../installations/HeaderDetails';
import { HeaderSearch } from '../../installations/HeaderSearch';
import { StatusCard, type StatusCardProps } from './StatusCard';

/**
 * Props that the component does not take out by name go to the band's View, not to the status
 * card.
 */
export interface GatewayDetailHeaderProps extends ViewProps {
  device: SiteDevice;
  /** The device's name by default */
  title?: string;
  /**
   * Shown below the title, and also used as the label of the details fold, ahead of the device's
   * own description.
   */
  description?: string;
  onPressBack?: () => void;
  /** Opens the screen's menu. Without `hasDots` there is no menu button. */
  hasDots?: () => void;
  /** Without `onSearch` there is no search field. */
  onSearch?: (text: string) => void;
  /**
   * The info button sits in the search row, so it needs onSearch as well.
   */
  onInfoPress?: () => void;
  /** Without a percentage the counters have no progress bar. */
  progressPercentage?: number;
  /**
   * The bar's second value. It has no effect without progressPercentage, which alone decides
   * whether there is a bar.
   */
  progressSecondBarPercentage?: number;
  /**
   * Text that is ready to show, not a number. It appears with or without a bar.
   */
  totalPercentage?: string;
  barPercentageColor?: Color;
  barPercentage2Color?: Color;
  /**
   * Takes effect only together with statusCardProps; either one alone shows no card.
   */
  showStatusTask?: boolean;
  /**
   * Spread into the memoized card, which therefore compares the single values. The header compares
   * this object itself, so a new one on each render makes the header render again.
   */
  statusCardProps?: StatusCardProps;
  showDetails?: boolean;
}

/**
 * Reads the details from the store by itself, so the header needs no props for them. Values that
 * are null or not loaded yet are passed on as undefined, and the labels keep their places.
 */
const GatewayData = ({ device: { id, modelId, keyCode } }: { device: SiteDevice }) => {
  const info = useAppSelector((state) => installationsSelectors.getAdditionalGatewayInfo(state, id));
  const model = useAppSelector((state) => installationsSelectors.getSingleDeviceModel(state, modelId));

  return (
    <DetailColumns
      left={[
        { label: 'GATEWAY_INFO.CODE', value: keyCode ?? undefined },
        { label: 'GATEWAY_INFO.SERIAL_NUMBER', value: info?.serial ?? undefined },
      ]}
      right={[
        { label: 'GATEWAY_INFO.PRODUCT_NAME', value: model?.productName ?? undefined },
        { label: 'GATEWAY_INFO.FIRMWARE_VERSION', value: info?.fwVersion ?? undefined },
      ]}
    />
  );
};

/** The header of a gateway's details, and of the lists of an access-control gateway. */
export const GatewayDetailHeader = memo(
  ({
    device: given,
    title,
    description,
    onPressBack,
    hasDots,
    onSearch,
    onInfoPress,
    progressPercentage,
    progressSecondBarPercentage,
    totalPercentage,
    barPercentageColor = COLORS.BLUETTE,
    barPercentage2Color = COLORS.BG_BLUE,
    showStatusTask = false,
    statusCardProps,
    showDetails = false,
    style,
    ...others
  }: GatewayDetailHeaderProps) => {
    const { t } = useTranslation();
    const { top } = useSafeAreaInsets();
    // The store's copy comes first, so a renamed device shows its new name even if the screen
    // still holds the old object. The given device serves when the store has none with this
    // identifier.
    const device = useAppSelector((state) => installationsSelectors.getDeviceById(state, given.id)) ?? given;
    // Compared with undefined rather than tested for truth, because 0 is a valid percentage: at 0
    // the bar is still drawn.
    const hasBar = progressPercentage !== undefined;

    // The safe-area inset is added to the band's top padding, so the colour reaches behind the
    // status bar while the content stays below it. The caller's style comes last in the array and
    // can override both.
    return (
      <>
        <View {...others} style={[styles.band, { paddingTop: top + PADDING.CONNECTION_STATUS_TOP }, style]}>
          <ButtonIcon iconName="arrow-left" variant="secondary" darkTheme onPress={onPressBack} style={styles.back} />
          <View style={styles.row}>
            <Text type="TEXT_H3" role="heading" isDarkTheme numberOfLines={2} customStyle={styles.wide}>
              {title ?? device.name}
            </Text>
            {hasDots && <ButtonIcon iconName="more" variant="secondary" darkTheme onPress={() => hasDots()} />}
          </View>
          <View style={hasBar && styles.aboveBar}>
            {!!description && (
              <Text type="TEXT_L10" numberOfLines={2} customStyle={styles.subtitle}>
                {description}
              </Text>
            )}
            {!!totalPercentage && (
              <Text type="TEXT_L10" customStyle={styles.subtitle}>
                {totalPercentage}
              </Text>
            )}
          </View>
          {hasBar && (
            <TwoValueProgressBar
              progress={progressPercentage}
              progress2={progressSecondBarPercentage}
              barColor={barPercentageColor}
              barColor2={barPercentage2Color}
            />
          )}
          {showDetails && (
            <HeaderFold label={description || device.description || t('GATEWAY_DETAILS.DESCRIPTION')}>
              <GatewayData device={device} />
            </HeaderFold>
          )}
          {onSearch && (
            <View style={styles.searchRow}>
              <View style={styles.wide}>
                <HeaderSearch onSearch={onSearch} />
              </View>
              {onInfoPress && (
                <ButtonIcon
                  iconName="info-box"
                  variant="secondary"
                  darkTheme
                  accessibilityLabel={t('GLOBAL.INFO')}
                  onPress={onInfoPress}
                  style={styles.info}
                />
              )}
            </View>
          )}
        </View>
        {showStatusTask && statusCardProps && <StatusCard {...statusCardProps} />}
      </>
    );
  },
);
// The memoized component is an anonymous function, so the name for developer tools and warnings
// has to be set by hand.
GatewayDetailHeader.displayName = 'GatewayDetailHeader';

/**
 * aboveBar applies only when there is a bar: description and percentage then share a row, at
 * opposite ends. Without it they stack, as a View lays out its children in a column by default.
 */
const styles = StyleSheet.create({
  band: { paddingHorizontal: PADDING.DEFAULT, paddingBottom: PADDING.DEFAULT, backgroundColor: COLORS.BG_QIRO },
  // Aligns the arrow with the first letter of the title below.
  back: { marginLeft: -8 },
  row: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL },
  wide: { flex: 1 },
  aboveBar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: MARGIN.SMALL,
    marginTop: MARGIN.SMALL,
    marginBottom: 2,
  },
  subtitle: { flexShrink: 1, color: COLORS.PRIMARY_DARK_BLUE_6 },
  searchRow: { flexDirection: 'row', alignItems: 'flex-end', gap: MARGIN.SMALL },
  info: { height: 44 },
});

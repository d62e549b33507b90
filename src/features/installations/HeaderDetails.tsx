/*
 * Shows an automation's data in a fold of the header that opens on a press. `HeaderDetails` sorts
 * the automation's fields into a left and a right list of labels and values, `HeaderFold` keeps
 * the content behind its pressable label, and `DetailColumns` prints the entries that have a
 * value. A value that must not appear is turned into `undefined` before it reaches the columns, so
 * the columns themselves know nothing about automations.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';
import { CircleIcon, COLORS, MARGIN, PADDING, Text, Touchable } from '../../ui';

export interface AutomationDetails {
  totalManeuvers?: number;
  fwVersion?: string;
  /**
   * Zero counts as no address, so its line is left out.
   */
  bvqAddress?: number;
  productName?: string;
  boardProductName?: string;
  /** The model's description */
  type?: string;
  boardName?: string;
}

interface HeaderDetailsProps {
  automation: AutomationDetails;
  /**
   * Hides only the number of manoeuvres; the other details stay as they are.
   */
  isVirtualDevice: boolean;
  /** The label above the automation's details; without it `description` shows instead of the details. */
  subDescription?: string;
  description?: string;
}

/**
 * `label` also serves as the React key in a column, so it must not occur twice in the same list.
 */
type Detail = { label: TranslationKey; value?: string | number };

/**
 * Compares with `undefined` and the empty text instead of testing for truthiness, so that a count
 * of 0 is still printed. A bare `value &&` would drop that line and leave a number outside a
 * `Text`, which React Native rejects.
 */
const Column = ({ details }: { details: Detail[] }) => {
  const { t } = useTranslation();
  return (
    <View style={styles.column}>
      {details.map(
        ({ label, value }) =>
          value !== undefined &&
          value !== '' && (
            <View key={label}>
              <Text type="TEXT_L14" customStyle={styles.label}>
                {t(label)}
              </Text>
              <Text type="TEXT_L10" isDarkTheme>
                {value}
              </Text>
            </View>
          ),
      )}
    </View>
  );
};

/** Two columns of labelled values. A detail without a value is left out. */
export const DetailColumns = ({ left, right }: { left: Detail[]; right: Detail[] }) => (
  <View style={styles.columns}>
    <Column details={left} />
    <Column details={right} />
  </View>
);

/** A collapsible section of a blue header. */
export const HeaderFold = ({ label, children }: { label: string; children: ReactNode }) => {
  // Starts closed, and the children are mounted only while it is open, so any state they hold is
  // lost on closing.
  const [isOpen, setOpen] = useState(false);

  // The icon points right by itself: a quarter turn makes it point down while closed, and the
  // opposite turn up while open.
  return (
    <View>
      <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.toggle}>
        <Text type="TEXT_L10" isDarkTheme numberOfLines={2} customStyle={styles.toggleText}>
          {label}
        </Text>
        <CircleIcon
          name="forward"
          size="small"
          color="white"
          backgroundColor={COLORS.BG_CARDS}
          style={[styles.arrow, isOpen ? styles.up : styles.down]}
        />
      </Touchable>
      {isOpen && children}
    </View>
  );
};

/** The collapsible details in the header of an automation. */
export const HeaderDetails = ({ automation, isVirtualDevice, subDescription, description }: HeaderDetailsProps) => {
  const { t } = useTranslation();

  // With 0 manoeuvres and address 0, a real device shows "0" for the first and no line for the
  // second, because only the address passes through `||`.
  const left: Detail[] = [
    {
      label: 'HEADERS.INSTALLATION_DETAIL_SUBDESCRIPTION_MANEUVERS',
      value: isVirtualDevice ? undefined : automation.totalManeuvers,
    },
    { label: 'HEADERS.INSTALLATION_DETAIL_SUBDESCRIPTION_FW_VERSION', value: automation.fwVersion },
    { label: 'HEADERS.INSTALLATION_DETAIL_SUBDESCRIPTION_BVQADDRESS', value: automation.bvqAddress || undefined },
  ];
  const right: Detail[] = [
    { label: 'HEADERS.INSTALLATION_DETAIL_SUBDESCRIPTION_PRODUCT_NAME', value: automation.productName },
    { label: 'HEADERS.INSTALLATION_DETAIL_SUBDESCRIPTION_BOARD', value: automation.boardProductName },
    { label: 'HEADERS.INSTALLATION_DETAIL_SUBDESCRIPTION_PRODUCT_TYPE', value: automation.type },
  ];

  return (
    <HeaderFold label={subDescription ?? t('HEADERS.INSTALLATION_DETAIL_DESCRIPTION')}>
      {subDescription ? (
        <DetailColumns left={left} right={right} />
      ) : (
        <Text type="TEXT_L11" customStyle={styles.description}>
          {description}
        </Text>
      )}
    </HeaderFold>
  );
};

/**
 * Equal `flex` gives both columns half the width even if one is empty, and the shrinking label
 * leaves room for the arrow.
 */
const styles = StyleSheet.create({
  toggle: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL },
  toggleText: { flexShrink: 1 },
  arrow: { width: 30, height: 30 },
  down: { transform: [{ rotate: '90deg' }] },
  up: { transform: [{ rotate: '-90deg' }] },
  columns: { flexDirection: 'row', gap: PADDING.DEFAULT },
  column: { flex: 1, gap: PADDING.SMALL },
  label: { color: COLORS.PRIMARY_DARK_BLUE_6 },
  description: { color: COLORS.PRIMARY_DARK_BLUE_1 },
});

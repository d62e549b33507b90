/*
 * Shows a scrolling drawer with a drawing of the gateway board and three numbered steps that use
 * its two buttons. The button names are translated once and serve both as labels over the drawing
 * and inside the steps, so picture and text agree. Nothing is sent to a device from here.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { QiroKeyIllustrationStyles } from '../../../local/joining/mainQiroKey';
import { DrawerScroll, MARGIN, Picture, Text } from '../../../ui';
import { body, box, circle, type Drawing } from '../../../ui/icons/shapes';

/**
 * Coordinates are units of the 236 by 164 viewBox, which is drawn at that same size, so they match
 * layout units one to one. The two buttons are centred at x = 68 and x = 168 and end at y = 102 +
 * 28 = 130.
 */
const mainRecovery: Drawing = [
  ...body(box(2, 2, 232, 160, 10), 'BG_LIGHT_BLUE'),
  // The terminals, the processor and the KEY's slot
  ...body(box(20, 14, 120, 20, 2)),
  ...[32, 56, 80, 104, 128].map((x) => circle(x, 24, 4)),
  ...body(box(92, 52, 44, 36, 3), 'BG_QIRO_DARK_BLUE'),
  'M84 60h8M84 70h8M84 80h8M136 60h8M136 70h8M136 80h8',
  ...body(box(196, 18, 24, 44, 2)),
  // The two buttons
  ...[68, 168].flatMap((x) => [...body(box(x - 14, 102, 28, 28, 4)), ...body(circle(x, 116, 8), 'LIGHT_BLUE')]),
];

/** Instructions to start the gateway's boot loader by hand. */
export const FirmwareTipRecovery = () => {
  const { t } = useTranslation();
  const progText = t('FIRMWARE_LOCAL_RECOVERY.TIP.PROG');
  const resetText = t('FIRMWARE_LOCAL_RECOVERY.TIP.RESET');
  // An element and not a string, because the name keeps its own text type within steps 1 and 3.
  const prog = <Text type="TEXT_B4">{progText}</Text>;

  return (
    <DrawerScroll contentContainerStyle={QiroKeyIllustrationStyles.page}>
      <View style={styles.drawing}>
        <Picture drawing={mainRecovery} viewBox="0 0 236 164" width={236} height={164} />
        <View aria-hidden style={styles.labels}>
          {[progText, resetText].map((label) => (
            <Text key={label} type="TEXT_L10" allowFontScaling={false} customStyle={styles.label}>
              {label}
            </Text>
          ))}
        </View>
      </View>
      <Text type="TEXT_H4" role="heading" customStyle={QiroKeyIllustrationStyles.text}>
        {t('FIRMWARE_LOCAL_RECOVERY.TIP.RECOVERY_MODE')}
      </Text>
      <Text customStyle={styles.step}>
        1. {t('FIRMWARE_LOCAL_RECOVERY.TIP.DESCRIPTION.1')}
        {prog}
        {';'}
      </Text>
      <Text customStyle={styles.step}>2. {t('FIRMWARE_LOCAL_RECOVERY.TIP.DESCRIPTION.2', { button: resetText })}</Text>
      <Text customStyle={styles.step}>
        3. {t('FIRMWARE_LOCAL_RECOVERY.TIP.DESCRIPTION.3')}
        {prog}.
      </Text>
    </DrawerScroll>
  );
};

/**
 * The label row starts at 18 and each label is 100 wide, so the centres fall at 68 and 168, just
 * like the buttons. Moving a button in the drawing means changing these numbers too.
 */
const styles = StyleSheet.create({
  drawing: { alignSelf: 'center', marginBottom: MARGIN.DEFAULT },
  // Places each label under its button in the drawing
  labels: { position: 'absolute', left: 18, top: 134, flexDirection: 'row' },
  label: { width: 100, textAlign: 'center' },
  step: { marginBottom: MARGIN.SMALL },
});

/*
 * Shows the calibration page, whose title, centre button, gear and footer all follow from the one
 * `calibrationStep`. The page keeps no state of its own: pressing play or retry calls `start` with
 * the step's command, the stop button calls `stop`, and the new state comes back through the
 * props.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import {
  ButtonFooter,
  ButtonIcon,
  ButtonText,
  CircleIcon,
  COLORS,
  PADDING,
  ScreenContainer,
  Text,
  Touchable,
} from '../../../ui';
import { screenStyles } from '../screenStyles';
import { Gear } from './Gear';
import type { StepToRender } from './stepsToRender';
import type { Calibration, CalibrationStep } from './useCalibration';

interface QuickSetupCmdProps {
  header: ReactNode;
  stepToRender: StepToRender;
  calibration: Calibration;
  /**
   * Serves two cases: going on after a success, and skipping the calibration after an error.
   */
  onPressContinue: () => void;
  /** Hides the subtitle, which says what comes next, once the calibration has started. */
  hideDescription?: boolean;
}

/**
 * Typed by `CalibrationStep`, so a new state does not compile until it has a title here. The two
 * running states share a title and have no subtitle.
 */
const TEXTS: Record<CalibrationStep, [title: TranslationKey, subtitle?: TranslationKey]> = {
  stopped: [
    'CONFIGURATION_DEVICE.QUICK_SETUP.CALIBRATION_TITLE',
    'CONFIGURATION_DEVICE.QUICK_SETUP.CALIBRATION_SUBTITLE',
  ],
  started: ['CONFIGURATION_DEVICE.QUICK_SETUP.CALIBRATION_IN_PROGRESS_TITLE'],
  'in-progress': ['CONFIGURATION_DEVICE.QUICK_SETUP.CALIBRATION_IN_PROGRESS_TITLE'],
  success: [
    'CONFIGURATION_DEVICE.QUICK_SETUP.CALIBRATION_SUCCESS_TITLE',
    'CONFIGURATION_DEVICE.QUICK_SETUP.CALIBRATION_SUCCESS_SUBTITLE',
  ],
  error: [
    'CONFIGURATION_DEVICE.QUICK_SETUP.CALIBRATION_ERROR_TITLE',
    'CONFIGURATION_DEVICE.QUICK_SETUP.CALIBRATION_ERROR_SUBTITLE',
  ],
};

/**
 * The control in the middle of the gear. Only the stopped and the running states can be pressed;
 * success and error show a plain mark, and a retry starts from the footer.
 */
const Hub = ({ step, onStart, onStop }: { step: CalibrationStep; onStart: () => void; onStop: () => void }) => {
  const { t } = useTranslation();
  const mark = { size: 'statusBig', color: 'white', style: styles.hub } as const;

  if (step === 'stopped')
    return <ButtonIcon iconName="play" iconSize="statusBig" onPress={onStart} style={styles.hub} />;
  if (step === 'success') return <CircleIcon {...mark} name="success-icon" backgroundColor={COLORS.GREEN_NORMAL} />;
  if (step === 'error') return <CircleIcon {...mark} name="close" backgroundColor={COLORS.RED_NORMAL} />;
  // What remains is 'started' and 'in-progress', so the calibration can be stopped as soon as it
  // has been started.
  return (
    <Touchable
      testID="stop"
      aria-label={t('CONFIGURATION_DEVICE.QUICK_SETUP.STOP_CALIBRATION')}
      onPress={onStop}
      style={[styles.hub, styles.stop]}
    >
      <View style={styles.square} />
    </Touchable>
  );
};

/** The wizard's page that calibrates the board. */
export const QuickSetupCmd = ({
  header,
  stepToRender: { name_id, cmd_id },
  calibration: { calibrationStep: step, start, stop },
  onPressContinue,
  hideDescription = false,
}: QuickSetupCmdProps) => {
  const { t } = useTranslation();
  const [title, subtitle] = TEXTS[step];
  // Compared with undefined, so that a command with the id 0 would still run. A step without a
  // command does nothing.
  const run = () => cmd_id !== undefined && start(cmd_id);

  // Continue stays disabled until the calibration succeeds. After an error the footer offers a
  // retry instead, with a link that moves on without a calibration.
  const footer =
    step === 'error' ? (
      <ButtonFooter link={{ text: t('CONFIGURATION_DEVICE.QUICK_SETUP.SKIP_BUTTON_TEXT'), onPress: onPressContinue }}>
        <ButtonText leftIcon="retry" onPress={run}>
          {t('GLOBAL.RETRY')}
        </ButtonText>
      </ButtonFooter>
    ) : (
      <ButtonFooter>
        <ButtonText disabled={step !== 'success'} onPress={onPressContinue}>
          {t('GLOBAL.CONTINUE')}
        </ButtonText>
      </ButtonFooter>
    );

  // The gear turns in both running states and is grey only before the start. The hub lies in a
  // layer stretched over the picture, which keeps it centred on the gear.
  return (
    <ScreenContainer needKeyboardAvoiding={false} header={header} stickyFooter={footer}>
      <View style={[screenStyles.page, styles.page]}>
        <Text type="TEXT_H4" role="heading">
          {name_id}
        </Text>
        <View aria-live="polite" style={styles.texts}>
          <Text type="TEXT_B1">{t(title)}</Text>
          {subtitle && (step === 'stopped' || !hideDescription) && <Text>{t(subtitle)}</Text>}
        </View>
        <View style={styles.picture}>
          <Gear isTurning={step === 'started' || step === 'in-progress'} isGreyed={step === 'stopped'} />
          <View style={styles.centre}>
            <Hub step={step} onStart={run} onStop={stop} />
          </View>
        </View>
      </View>
    </ScreenContainer>
  );
};

/**
 * The hub is a circle, as its radius of 36 is half of 72. The gear's white centre is 92 wide,
 * which leaves a white ring of 10 around the hub.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  // The same height with and without a subtitle, so that the stop button appears exactly where the start button was.
  texts: { minHeight: 92, gap: PADDING.SMALL },
  picture: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  hub: { width: 72, height: 72, borderRadius: 36 },
  stop: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.BLUETTE },
  square: { width: 24, height: 24, borderRadius: 3, backgroundColor: COLORS.WHITE },
});

/*
 * Shows one step of the quick setup at a time under a shared progress header. `useWizard` decides
 * which step is current and whether the screen is locked, `useSetting` takes the edits of a
 * settings page, and `useCalibration` drives the command page. A command step gets its own page,
 * and the other steps are shown as a list of settings. Both kinds move forward through the same
 * `goOn`.
 */
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonFooter, ButtonText, ProgressHeader, ScreenContainer } from '../../../ui';
import { SettingItems } from '../parameters/SettingItems';
import { useSetting } from '../parameters/useSetting';
import { LockedContent } from '../password/LockedContent';
import { screenStyles } from '../screenStyles';
import { QuickSetupCmd } from './QuickSetupCmd';
import { COMMAND_STEP } from './stepsToRender';
import { useCalibration } from './useCalibration';
import { useWizard } from './useWizard';

// The quick setup does not edit bitmasks; the parameter screens do.
const keepBitmask = () => {};

/** A wizard for a board's most important settings and its calibration. */
export const QuickSetup = (props: MainStackProps<MainStackScreen.QUICK_SETUP>) => {
  const { automationId } = props.route.params;
  const { t } = useTranslation();
  const { isFirstTime, isLocked, hasFailed, step, goOn, ...wizard } = useWizard(props);
  const { onPressCombo, onSliderChange } = useSetting({ deviceId: automationId });
  // Called here and not in the command page, so the calibration state belongs to the whole wizard
  // and is not lost when that page unmounts.
  const calibration = useCalibration(automationId);

  // `stepIndex` counts from 0, so the first step is shown as 1. Without a `goBack` the header has
  // no back button.
  const header = (
    <ProgressHeader
      step={wizard.stepIndex + 1}
      totalStep={wizard.totalSteps}
      hasBackButton={!!wizard.goBack}
      onPressBack={wizard.goBack}
      abortText={isFirstTime ? 'GLOBAL.SKIP' : 'GLOBAL.CLOSE'}
      onPressAbort={wizard.abort}
    />
  );

  // Must come before the step is used, because `step` can be missing. The header stays in both
  // cases, so the wizard can still be left while it is locked.
  if (isLocked || !step)
    return <ScreenContainer header={header}>{isLocked && <LockedContent hasFailed={hasFailed} />}</ScreenContainer>;

  if (step.type === COMMAND_STEP)
    return (
      <QuickSetupCmd
        header={header}
        stepToRender={step}
        calibration={calibration}
        onPressContinue={goOn}
        hideDescription={!isFirstTime}
      />
    );

  return (
    <ScreenContainer
      // A new key for each step, so that its page starts scrolled to the top.
      key={step.id}
      header={header}
      stickyFooter={
        <ButtonFooter>
          <ButtonText onPress={goOn}>{t('GLOBAL.CONTINUE')}</ButtonText>
        </ButtonFooter>
      }
    >
      <SettingItems
        title={step.name_id}
        settings={step.items}
        onPressCombo={onPressCombo}
        onSliderChange={onSliderChange}
        onBitmaskChange={keepBitmask}
        style={screenStyles.page}
      />
    </ScreenContainer>
  );
};

/*
 * Shows the progress indicators: spinners, step bars, step rings, percentage circles and two-value
 * bars, on light and dark backgrounds. Apart from the busy overlay, which a button starts through
 * the loader hook, the samples take fixed values and nothing on the page advances.
 */
import { StyleSheet, View } from 'react-native';
import {
  ButtonText,
  CircularProgressIndicator,
  COLORS,
  PADDING,
  PercentageCircularProgressIndicator,
  StepProgressBar,
  StepRing,
  TwoValueProgressBar,
  useLoader,
} from '../../src/ui';
import { Section } from './Section';

/**
 * Shared by the bars and the rings, so both can be compared at the same values: nothing, the
 * smallest whole step, about a third, and 100. The numbers also serve as React keys and must not
 * repeat.
 */
const STEPS = [0, 1, 33, 100];

export const Progress = () => {
  // Works only below the LoaderProvider that Gallery sets up. The page never calls
  // setLoader(false), so the end of the overlay rests on the 3 passed as the second argument.
  const { setLoader } = useLoader();

  // Samples with totalSteps leave the default scale: step 2 of 5 stands for two fifths. Sections
  // marked dark change the background, without which the indicator with a white stroke would
  // vanish against the white section.
  return (
    <>
      <Section name="Busy overlay">
        <ButtonText variant="secondary" onPress={() => setLoader(true, 3)}>
          Drei Sekunden zeigen
        </ButtonText>
      </Section>
      <Section name="CircularProgressIndicator">
        <View style={styles.row}>
          <CircularProgressIndicator />
          <CircularProgressIndicator hasBackGound fillColor={COLORS.BG_LIGHT_BLUE} />
          <CircularProgressIndicator size={32} strokeWidth={3} />
          <CircularProgressIndicator size={18} strokeWidth={2} strokeColor={COLORS.RED_DARK} />
        </View>
      </Section>
      <Section name="CircularProgressIndicator, dark" dark>
        <View style={styles.row}>
          <CircularProgressIndicator hasBackGound />
          <CircularProgressIndicator size={18} strokeWidth={2} strokeColor={COLORS.WHITE} />
        </View>
      </Section>
      <Section name="StepProgressBar">
        {STEPS.map((step) => (
          <StepProgressBar key={step} currentStep={step} />
        ))}
        <StepProgressBar currentStep={2} totalSteps={5} fillColor={COLORS.GREEN_NORMAL} />
      </Section>
      <Section name="StepProgressBar, dark" dark>
        <StepProgressBar currentStep={40} />
      </Section>
      <Section name="StepRing">
        <View style={styles.row}>
          {STEPS.map((step) => (
            <StepRing key={step} currentStep={step} />
          ))}
          <StepRing currentStep={2} totalSteps={5} radius={16} fillColor={COLORS.GREEN_NORMAL} />
        </View>
      </Section>
      <Section name="PercentageCircularProgressIndicator">
        <View style={styles.row}>
          {[0, 42.5, 100].map((percentage) => (
            <PercentageCircularProgressIndicator key={percentage} percentage={percentage} />
          ))}
        </View>
      </Section>
      <Section name="TwoValueProgressBar">
        <TwoValueProgressBar />
        <TwoValueProgressBar progress={30} />
        <TwoValueProgressBar progress={30} progress2={20} />
        <TwoValueProgressBar
          progress={80}
          progress2={60}
          barColor={COLORS.YELLOW_NORMAL}
          barColor2={COLORS.RED_NORMAL}
        />
      </Section>
    </>
  );
};

/**
 * Wrapping lets the indicators flow onto a second line on a narrow window instead of running out
 * of it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: PADDING.DEFAULT },
});

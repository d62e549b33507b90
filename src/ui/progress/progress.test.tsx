/*
 * Checks how the progress components turn ordinary, missing and out-of-range numbers into what
 * they show. The step bar and the ring run through the same table, since both must report the same
 * percentage; the two-part bar is checked by the widths of its parts.
 */
import { render, screen } from '@testing-library/react-native';
import { StepProgressBar } from './StepProgressBar';
import { StepRing } from './StepRing';
import { TwoValueProgressBar } from './TwoValueProgressBar';

const expectShown = (now: number) => expect(screen.getByRole('progressbar')).toHaveAccessibilityValue({ now });

test.each([
  { step: 2, total: 5, percentage: 40 },
  { step: 30, total: undefined, percentage: 30 },
  { step: 0, total: 5, percentage: 0 },
  { step: 7, total: 5, percentage: 100 },
  { step: -1, total: 5, percentage: 0 },
  { step: 3, total: 0, percentage: 0 },
  { step: Number.NaN, total: 5, percentage: 0 },
  { step: undefined, total: 5, percentage: 0 },
])('step $step of $total fills $percentage %', ({ step, total, percentage }) => {
  const { unmount } = render(<StepProgressBar currentStep={step} totalSteps={total} />);
  expectShown(percentage);
  // `getByRole` fails on more than one match, so the bar has to go before the ring is rendered.
  unmount();
  render(<StepRing currentStep={step} totalSteps={total} />);
  expectShown(percentage);
});

// The last case has `NaN` and `Infinity`, the results of dividing by a maximum that is still 0.
test.each([
  { label: 'both parts', progress: 30, progress2: 20, widths: ['30%', '20%'] },
  { label: 'one part', progress: 30, progress2: undefined, widths: ['30%', '0%'] },
  { label: 'no more than the whole', progress: 80, progress2: 60, widths: ['80%', '20%'] },
  { label: 'nothing before the maximum is known', progress: 0 / 0, progress2: 3 / 0, widths: ['0%', '0%'] },
])('a bar of two values shows $label', ({ progress, progress2, widths }) => {
  render(<TwoValueProgressBar progress={progress} progress2={progress2} />);
  // The number and order of the children must match, but of their props only the width is
  // compared.
  expect(screen.toJSON()).toMatchObject({ children: widths.map((width) => ({ props: { style: { width } } })) });
});

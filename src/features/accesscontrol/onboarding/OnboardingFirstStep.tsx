export { LaterScreen as OnboardingFirstStep } from '../../../app/navigation/LaterScreen';

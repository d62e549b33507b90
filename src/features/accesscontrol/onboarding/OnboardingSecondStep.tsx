export { LaterScreen as OnboardingSecondStep } from '../../../app/navigation/LaterScreen';

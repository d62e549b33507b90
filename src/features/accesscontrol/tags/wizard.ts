import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import type { VykaStackParams, VykaStackProps } from '../routes';

// The steps of adding tags: the form, the reader or the camera, the summary. The fourth step has no screen.
export const FORM_STEP = 1;
export const READING_STEP = 2;
export const RECAP_STEP = 3;
export const TOTAL_STEPS = 4;

type Navigation = Pick<VykaStackProps<VykaStackScreen.TAG_ADD_RECAP>['navigation'], 'navigate' | 'pop'>;
type Params = VykaStackParams[VykaStackScreen.TAG_ADD_RECAP];

/**
 * Closes the steps' screens and opens the list of tags. If they were opened from the form of a rule, the list is a new
 * screen, and going back from it must not lead to the steps again.
 */
export const leaveForList = (navigation: Navigation, { device, impersonificationUser }: Params, step: number) => {
  navigation.pop(step);
  navigation.navigate(VykaStackScreen.TAG_MANAGEMENT, { device, impersonificationUser });
};

/** Goes back to where the steps were opened: the list of tags, or the selection of a rule's tags. */
export const leaveForOpener = (navigation: Navigation, params: Params, step: number) =>
  params.ruleInEditing ? navigation.pop(step) : leaveForList(navigation, params, step);

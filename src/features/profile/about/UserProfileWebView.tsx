import type { UserProfileStackScreen } from '../../../app/navigation/featureRoutes';
import { ScreenContainer, SimpleHeader } from '../../../ui';
import { WebPage } from '../../installations/webPages/WebPage';
import type { UserProfileStackProps } from '../routes';

/** One of the cloud's legal pages. */
export const UserProfileWebView = ({
  navigation,
  route,
}: UserProfileStackProps<UserProfileStackScreen.USER_PROFILE_WEB_VIEW>) => (
  <ScreenContainer disableScroll header={<SimpleHeader onBackPress={navigation.goBack} />}>
    <WebPage address={route.params.link} incognito />
  </ScreenContainer>
);

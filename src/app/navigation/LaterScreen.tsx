import { useNavigation } from '@react-navigation/native';
import { ScreenContainer, SimpleHeader } from '../../ui';

/** The parameters of a screen that is still to be built */
export type LaterScreenParams = object | undefined;

/** Stands in for a screen that is still to be built. */
export const LaterScreen = ({ route }: { route: { name: string } }) => {
  const { goBack, canGoBack } = useNavigation();

  return (
    <ScreenContainer header={<SimpleHeader title={route.name} onBackPress={canGoBack() ? goBack : undefined} />} />
  );
};

import { useAppSelector } from '../../app/storeHooks';
import { getSignupData, getUserInfo } from '../auth.selectors';
import nations from './nations.json';
import { useChoice } from './useChoice';

// The cloud expects the English names, so these are shown in every language.
const OPTIONS = nations.map((name) => ({ id: name, description: name }));

/** The nations to choose from, in the user's profile or in the sign-up. */
export const useNationHelper = (forProfile = false) => {
  const nation = useAppSelector((state) =>
    forProfile ? getUserInfo(state)?.countryName : getSignupData(state).nation,
  );
  const { list, selected, setSelected } = useChoice(OPTIONS, nation);

  return { getNations: list, selectedNationItem: selected, setSelectedNationItem: setSelected };
};

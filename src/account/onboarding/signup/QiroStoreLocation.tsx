/*
 * Lists the headquarters from the store in a drawer and writes the chosen one to the sign-up data,
 * where SignupQiroPoint reads its description. The list works with string ids, so each comparison
 * with a headquarter goes through String.
 */
import { StyleSheet } from 'react-native';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { ListItemSelectDrawer, PADDING, type SelectOption, Text } from '../../../ui';
import { getHeadquarters } from '../../auth.selectors';
import { useSignupData } from './useSignupData';

/** The points of sale, for a new technician to choose from. */
export const QiroStoreLocation = ({ closeDrawer }: { closeDrawer: () => void }) => {
  const { t } = useTranslation();
  const headquarters = useAppSelector(getHeadquarters);
  const { data, change } = useSignupData();
  const options = headquarters.map(({ Id, Description }) => ({ id: String(Id), description: Description }));

  const choose = ({ id }: SelectOption) => {
    // An option carries just the id and the description, so the whole headquarter is looked up
    // again by its id. If none matched, `headquarter` would become undefined.
    change({ headquarter: headquarters.find(({ Id }) => String(Id) === id) });
    closeDrawer();
  };

  // Before the first choice, String(undefined) gives the text 'undefined', which matches no
  // ordinary id, so the list opens with nothing selected. After a choice, the stored headquarter
  // is selected again.
  return (
    <>
      <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
        {t('SIGNUP.QIRO_POINT_LOCATION.PLACEHOLDER')}
      </Text>
      <ListItemSelectDrawer
        dataSource={options}
        initialValue={options.find(({ id }) => id === String(data.headquarter?.Id))}
        button={{ variant: 'primary' }}
        onButtonPress={choose}
      />
    </>
  );
};

const styles = StyleSheet.create({ title: { textAlign: 'center', marginBottom: PADDING.DEFAULT } });

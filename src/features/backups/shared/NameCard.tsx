/*
 * Displays a name owned by the caller and opens the name drawer from either the card or the link
 * below it.
 */
import { StyleSheet } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonLink, ItemCard, PADDING, Text } from '../../../ui';
import { type NamedKind, useNameDrawer } from './useNameDrawer';

interface NameCardProps {
  /**
   * Selects the drawer's id and texts, nothing else.
   */
  kind: NamedKind;
  name: string;
  setName: (name: string) => void;
}

/** Shows the name of a new backup, template or list. A press changes it. */
export const NameCard = ({ kind, name, setName }: NameCardProps) => {
  const { t } = useTranslation();
  const askForName = useNameDrawer(kind, setName);
  // Passes the current name, so the drawer starts with it and keeps its button disabled until the
  // text differs.
  const rename = () => askForName(name);

  return (
    <>
      <ItemCard onPress={rename} style={styles.card}>
        <Text type="TEXT_L4">{name}</Text>
      </ItemCard>
      <ButtonLink darkTheme text={t('MODIFY_AUTOMATION_SAFETY_INPUTS.TITLE')} onPress={rename} style={styles.link} />
    </>
  );
};

const styles = StyleSheet.create({ card: { paddingHorizontal: PADDING.DEFAULT }, link: { alignSelf: 'flex-start' } });

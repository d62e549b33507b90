/*
 * Shows a unit's call list as cards that can be dragged into another order, with a fixed footer
 * for adding contacts or going back. useContactsOfUnitList supplies the rows and carries out each
 * change, while this component keeps only which row is being held. SortableList reports the hold
 * and the move, and its drag props are spread onto the card so that the card itself takes part in
 * the gesture.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonIcon,
  ButtonLink,
  ButtonText,
  EmptySearch,
  MARGIN,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';
import { SortableList } from '../../../ui/sortable/SortableList';
import type { VykaStackProps } from '../routes';
import { ContactCount } from './ContactCount';
import { ContactOfUnitCard } from './ContactOfUnitCard';
import { useContactsOfUnitList } from './useContactsOfUnitList';

/**
 * The call list of a unit: its contacts are called one after the other until somebody answers. Changes are saved with
 * the unit's form.
 */
export const ContactsOfUnitList = (props: VykaStackProps<VykaStackScreen.CONTACTS_OF_UNIT_LIST>) => {
  const { goBack } = props.navigation;
  const { t } = useTranslation();
  // Each row joins the contact, which gives the card its texts, with the entry, which gives its
  // rule.
  const { rows, isFull, add, edit, reorder, openMenu, openInfoDrawer } = useContactsOfUnitList(props);
  // The key of the held row, undefined when none is held. It turns off the add button, so the list
  // is not extended in the middle of a drag, and disables the held card. A key is used because a
  // row's position changes as it moves.
  const [draggedKey, setDraggedKey] = useState<string>();

  // Handed to SortableList and not to the screen, so it belongs to the list's content. The text
  // for an empty list sits here too, which keeps the heading and the 0 count visible above it.
  const header = (
    <>
      <View style={styles.heading}>
        <Text type="TEXT_L6" role="heading">
          {t('GLOBAL.CONTACTS')}
        </Text>
        <ButtonIcon
          iconName="info-box"
          variant="secondary"
          accessibilityLabel={t('GLOBAL.INFO')}
          onPress={openInfoDrawer}
          style={styles.info}
        />
        <ContactCount count={rows.length} />
      </View>
      {!rows.length && <EmptySearch text={t('GLOBAL.EMPTY_GENERIC_LIST')} />}
    </>
  );

  // The container's own scrolling is off because the sortable list fills it. The menu button
  // appears only when there are rows, and both ways back just leave the screen, as there is
  // nothing to confirm here.
  return (
    <ScreenContainer
      disableScroll
      header={
        <SimpleHeader
          title={t('VYKA_UNIT.CONTACTS_OF_UNIT_MANAGEMENT')}
          onBackPress={goBack}
          rightItems={rows.length ? { icon: 'more', onRightButtonPress: openMenu } : undefined}
        />
      }
      stickyFooterStyle={styles.footer}
      stickyFooter={
        <>
          <ButtonText leftIcon="add" disabled={isFull || !!draggedKey} onPress={add}>
            {t('VYKA_UNIT.ADD_CONTACT_TO_UNIT')}
          </ButtonText>
          <ButtonLink
            darkTheme
            text={t('VYKA_UNIT.BACK_TO_THE_UNIT_BUTTON_LINK')}
            onPress={goBack}
            style={styles.link}
          />
        </>
      }
    >
      <SortableList
        header={header}
        items={rows}
        keyOf={({ key }) => key}
        renderRow={(row, drag) => (
          <ContactOfUnitCard
            contact={row.contact}
            unitContact={row.entry}
            disabled={row.key === draggedKey}
            onPress={() => edit(row)}
            {...drag}
          />
        )}
        rowGap={MARGIN.SMALL}
        rowsStyle={styles.rows}
        onHold={setDraggedKey}
        onMove={reorder}
      />
    </ScreenContainer>
  );
};

/**
 * The automatic right margin of the info button takes up the free space, which pushes the count to
 * the far end of the heading.
 */
const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: PADDING.SMALL,
    paddingHorizontal: PADDING.DEFAULT,
  },
  info: { marginRight: 'auto' },
  rows: { paddingHorizontal: PADDING.DEFAULT, paddingBottom: PADDING.DEFAULT },
  footer: { gap: MARGIN.DEFAULT, marginHorizontal: MARGIN.DEFAULT },
  link: { alignSelf: 'center' },
});

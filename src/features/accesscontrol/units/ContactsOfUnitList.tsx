import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Sortable from 'react-native-sortables';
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
import type { VykaStackProps } from '../routes';
import { ContactCount } from './ContactCount';
import { ContactOfUnitCard } from './ContactOfUnitCard';
import { useContactsOfUnitList } from './useContactsOfUnitList';

const LONG_PRESS = 300;

/** Whom a unit calls, one after the other until somebody answers. The unit's own form saves it. */
export const ContactsOfUnitList = (props: VykaStackProps<VykaStackScreen.CONTACTS_OF_UNIT_LIST>) => {
  const { goBack } = props.navigation;
  const { t } = useTranslation();
  const { rows, isFull, add, edit, reorder, openMenu, openInfoDrawer } = useContactsOfUnitList(props);
  const [draggedKey, setDraggedKey] = useState<string>();

  return (
    <ScreenContainer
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
      {rows.length ? (
        <View style={styles.rows}>
          <Sortable.Grid
            columns={1}
            rowGap={MARGIN.SMALL}
            data={rows}
            keyExtractor={({ key }) => key}
            overDrag="vertical"
            activeItemScale={1.02}
            inactiveItemOpacity={1}
            dragActivationDelay={LONG_PRESS}
            onDragStart={({ key }) => setDraggedKey(key)}
            onDragEnd={({ data }) => {
              setDraggedKey(undefined);
              reorder(data);
            }}
            renderItem={({ item }) => (
              <ContactOfUnitCard
                isDraggable
                contact={item.contact}
                unitContact={item.entry}
                disabled={item.key === draggedKey}
                onPress={() => edit(item)}
                // The list begins the drag by itself; with this its end is no press.
                delayLongPress={LONG_PRESS}
                onLongPress={() => {}}
              />
            )}
          />
        </View>
      ) : (
        <EmptySearch text={t('GLOBAL.EMPTY_GENERIC_LIST')} />
      )}
    </ScreenContainer>
  );
};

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

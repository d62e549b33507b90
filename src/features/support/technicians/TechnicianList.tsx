/*
 * Shows the technicians held in the store as cards that open the detail page, with a footer button
 * to add another. On mount the list is fetched if the held one is not current, while pulling down
 * fetches it in any case. Both ways dispatch the same thunk, and the page renders from the
 * selectors, so it keeps no copy of its own.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { authAsync, authSelectors } from '../../../account';
import { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useMakeCurrent } from '../../../app/toasts/useMakeCurrent';
import { fullNameOf } from '../../../domain/people';
import { useTranslation } from '../../../i18n/i18n';
import { RefreshControl } from '../../../platform/refreshControl';
import { ButtonFooter, ButtonText, ItemCard, PADDING, ScreenContainer, SimpleHeader, Text } from '../../../ui';
import type { TicketsStackProps } from '../routes';

/** The technicians that an owner has added to the account. */
export const TechnicianList = ({ navigation, route }: TicketsStackProps<TicketsStackScreen.TECHNICIAN_LIST>) => {
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const makeCurrent = useMakeCurrent();
  const technicians = useAppSelector(authSelectors.getTechnicians);
  const isLoading = useAppSelector(authSelectors.getUserLoader);

  const fetchTechnicians = () => dispatch(authAsync.fetchTechnicianList());
  // An effect event sees the values of the latest render without being a dependency, so the effect
  // below can keep its empty list and run on mount only.
  const readTechnicians = useEffectEvent(() => makeCurrent(authSelectors.areTechniciansCurrent, fetchTechnicians));
  // `void` drops the promise, because an effect may return nothing but a cleanup function.
  useEffect(() => void readTechnicians(), []);

  // With a `siteId` the add screen also puts the technician in charge of that installation.
  // Without one, the technician is only added to the account.
  const addTechnician = () => navigation.navigate(TicketsStackScreen.ADD_TECHNICIAN, { siteId: route.params?.siteId });

  // While no list is held, the title has empty brackets and no cards follow. A list that is held
  // but empty gives (0).
  return (
    <ScreenContainer
      header={<SimpleHeader onBackPress={navigation.goBack} />}
      refreshControl={<RefreshControl refreshing={!!isLoading} onRefresh={fetchTechnicians} />}
      stickyFooter={
        <ButtonFooter>
          <ButtonText leftIcon="add" onPress={addTechnician}>
            {t('ADD_TECHNICIAN.BUTTON_ADD')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      <View style={styles.body}>
        <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
          {`${t('TECHNICIAN_LIST.TITLE')} (${technicians?.length ?? ''})`}
        </Text>
        {technicians?.map((technician) => (
          <ItemCard
            key={technician.id}
            leftIcon="profile"
            iconColor="black"
            hasCircle
            onPress={() => navigation.navigate(TicketsStackScreen.TECHNICIAN_DETAIL, { technician })}
          >
            <Text type="TEXT_L8" numberOfLines={1}>
              {fullNameOf(technician)}
            </Text>
            <Text type="TEXT_L11">{`mail: ${technician.email ?? ''} `}</Text>
          </ItemCard>
        ))}
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  body: { gap: PADDING.SMALL, padding: PADDING.DEFAULT },
  title: { marginBottom: PADDING.SMALL },
});

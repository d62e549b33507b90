/*
 * Fetches the users of one gateway into the store when the screen opens, then lists them from
 * there. The fetch itself yields nothing to the screen but a possible failure message; the rows
 * come from a selector, so a change to the store by a later screen shows here too. A press on a
 * row opens the detail of that person, and the footer leads to the invitation form. Both pass
 * `route.params` on, which keeps the gateway and the impersonated user for the next screens.
 */
import { isFulfilled } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { ShareDeviceScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useTellFailure } from '../../../app/toasts/useTellFailure';
import { installationsSelectors } from '../../../domain/installations';
import type { FinalUser } from '../../../domain/records/people';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import { FlashList } from '../../../platform/flashList';
import { RefreshControl } from '../../../platform/refreshControl';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  EmptySearch,
  MARGIN,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
  useLoader,
} from '../../../ui';
import { ColoredButtonShareRequestStatus } from '../../support/ColoredButtonShareRequestStatus';
import { PersonCard } from './PersonCard';
import type { ShareDeviceStackProps } from './routes';

/**
 * An `id` is the mark of an accepted share: a user without one has only been invited, and gets the
 * pending pill. FinalUserDetail chooses its footer by the same test.
 */
const FinalUserRow = ({ user, onPress }: { user: FinalUser; onPress: () => void }) => {
  const { t } = useTranslation();

  return (
    <View style={styles.row}>
      <PersonCard user={user} onPress={onPress}>
        <ColoredButtonShareRequestStatus
          variant={user.id ? 'accepted' : 'progress'}
          text={t(user.id ? 'ENABLED_FINAL_USERS.STATE_ACCEPTED' : 'ENABLED_FINAL_USERS.STATE_PENDING')}
          style={styles.pill}
        />
      </PersonCard>
    </View>
  );
};

/** The final users that a gateway is shared with, including those who are only invited. */
export const EnabledFinalUsers = ({
  navigation,
  route,
}: ShareDeviceStackProps<ShareDeviceScreen.ENABLED_FINAL_USER>) => {
  const { deviceId } = route.params;
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();
  const tellFailure = useTellFailure();
  // Undefined and empty differ here. Without a list the title is left out and the FlashList stands
  // there with its refresh control, whereas an empty list gives the message for no users. With 3
  // users the title gets `number: 3`.
  const users = useAppSelector((state) => installationsSelectors.getSharedUsersOnDevice(state, deviceId));
  const isRefreshing = useAppSelector(installationsSelectors.getInstallationsLoader);

  // A Redux Toolkit thunk resolves with a rejected action instead of throwing, so the outcome has
  // to be tested to tell the user of a failure. Pulling the list down runs this function as well,
  // without the loader that covers the opening.
  const fetchUsers = async () => {
    const outcome = await dispatch(installationsAsync.getFinalUsers(deviceId));
    if (!isFulfilled(outcome)) tellFailure(outcome.payload);
  };

  // The effect event lets the effect below run once on mount without listing what the fetch uses.
  // Since a failed thunk does not throw, the loader is also taken away after a failure.
  const onOpened = useEffectEvent(async () => {
    setLoader(true);
    await fetchUsers();
    setLoader(false);
  });
  // `void` drops the promise, because an effect may return nothing but a cleanup function.
  useEffect(() => void onOpened(), []);

  // The container's own scrolling is off because the FlashList scrolls by itself and needs a
  // bounded height to render just the rows in view.
  return (
    <ScreenContainer
      disableScroll
      header={<SimpleHeader onBackPress={navigation.goBack} />}
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
      stickyFooter={
        <ButtonText
          leftIcon="add"
          onPress={() => navigation.navigate(ShareDeviceScreen.SHARE_DEVICE_TO_USER, route.params)}
        >
          {t('ENABLED_FINAL_USERS.BUTTON')}
        </ButtonText>
      }
    >
      {users?.length === 0 ? (
        <EmptySearch text={t('ENABLED_FINAL_USERS.EMPTY')} />
      ) : (
        <>
          {users && (
            <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
              {t('ENABLED_FINAL_USERS.TITLE', { number: users.length })}
            </Text>
          )}
          <FlashList
            data={users}
            renderItem={({ item: user }) => (
              <FinalUserRow
                user={user}
                onPress={() => navigation.navigate(ShareDeviceScreen.FINAL_USER_DETAIL, { ...route.params, user })}
              />
            )}
            refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={fetchUsers} />}
            showsVerticalScrollIndicator={false}
          />
        </>
      )}
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  title: { padding: PADDING.DEFAULT },
  row: { paddingHorizontal: PADDING.DEFAULT, paddingBottom: MARGIN.SMALL },
  pill: { alignSelf: 'flex-start', marginTop: MARGIN.SMALL },
});

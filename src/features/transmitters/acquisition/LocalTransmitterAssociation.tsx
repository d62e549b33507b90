/*
 * Shows the waiting screen while a board learns a transmitter. The hook starts the acquisition
 * without a press and reports `isListening`, which drives both the countdown and the header's
 * action. The countdown is display only: reaching zero ends nothing here, as the end comes from
 * the hook.
 */
import { StyleSheet, View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { TransmitterTypeEnum, WAITING_TRANSMITTER_SECONDS } from '../../../domain/enumerations/boardUsers';
import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import { PADDING, ScreenContainer, SimpleHeader, Text } from '../../../ui';
import { CircularCountdown } from './CircularCountdown';
import { useLocalTransmitterAssociation } from './useLocalTransmitterAssociation';

/**
 * A kind without an entry, such as `RADIO_CONTROL`, gets the general title.
 */
const TITLES: Partial<Record<TransmitterTypeEnum, TranslationKey>> = {
  [TransmitterTypeEnum.KEYBOARD]: 'CONFIGURATION_DEVICE.ASSOCIATE_ACCESSORY.TITLE_KEYPAD',
  [TransmitterTypeEnum.TRANSPONDER]: 'CONFIGURATION_DEVICE.ASSOCIATE_ACCESSORY.TITLE_TRANSPONDER',
};

/** Counts down while the board listens for a transmitter. The user can cancel only after the board has answered. */
export const LocalTransmitterAssociation = (screen: MainStackProps<MainStackScreen.LOCAL_TRANSMITTER_ASSOCIATION>) => {
  const { t } = useTranslation();
  // `isListening` is also false before the first attempt, for instance while the board's
  // information loads; the ring then stands still at its full time.
  const { isListening, cancel } = useLocalTransmitterAssociation(screen);
  const cancelItem = { text: t('GLOBAL.CANCEL'), onRightButtonPress: cancel };

  // One flag feeds both `reset` and `paused`. When it turns true the countdown starts again from
  // `WAITING_TRANSMITTER_SECONDS`, on a retry too, and when it turns false the time left is
  // frozen. The header gets no back handler, so "Cancel" is the one action it offers.
  return (
    <ScreenContainer header={<SimpleHeader rightItems={isListening ? undefined : cancelItem} />}>
      <View style={styles.column}>
        <Text type="TEXT_H4" role="heading" customStyle={styles.text}>
          {t(TITLES[screen.route.params.transmitterType] ?? 'CONFIGURATION_DEVICE.ASSOCIATE_ACCESSORY.TITLE')}
        </Text>
        <Text customStyle={styles.text}>{t('CONFIGURATION_DEVICE.ASSOCIATE_ACCESSORY.SUBTITLE')}</Text>
        <CircularCountdown seconds={WAITING_TRANSMITTER_SECONDS} reset={isListening} paused={!isListening} />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  column: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: PADDING.DEFAULT,
    paddingHorizontal: 24,
    paddingBottom: 96,
  },
  text: { textAlign: 'center' },
});

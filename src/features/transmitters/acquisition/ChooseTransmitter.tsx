/*
 * Lists the kinds of board user as cards and hands the pressed one to `useChooseTransmitter`,
 * which stores it and opens the next screen. While the password gate is locked, `LockedContent`
 * takes the place of the cards, so no kind can be chosen yet.
 */
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { TransmitterTypeEnum } from '../../../domain/enumerations/boardUsers';
import { useTranslation } from '../../../i18n/i18n';
import { SimpleHeader, Text } from '../../../ui';
import { LockedContent } from '../../automations/password/LockedContent';
import { FormPage } from '../FormPage';
import { titleOfKind } from '../transmitterKinds';
import { KindCard } from './KindCard';
import { useChooseTransmitter } from './useChooseTransmitter';

/**
 * The order here is the order on the screen. `kind` is also the React key, so a kind may appear
 * only once.
 */
const KINDS = [
  { kind: TransmitterTypeEnum.RADIO_CONTROL, icon: 'radiocomando' },
  { kind: TransmitterTypeEnum.TRANSPONDER, icon: 'badge' },
  { kind: TransmitterTypeEnum.KEYBOARD, icon: 'keypad' },
];

/** Asks which kind of board user is to be added. */
export const ChooseTransmitter = (screen: MainStackProps<MainStackScreen.CHOOSE_TRANSMITTER>) => {
  const { t } = useTranslation();
  // `goBack` is undefined while an automation is set up; the header's action is then the way out.
  const { isLocked, hasFailed, goBack, leaveItem, choose } = useChooseTransmitter(screen);

  return (
    <FormPage
      header={<SimpleHeader onBackPress={goBack} rightItems={leaveItem} />}
      title={t('CONFIGURATION_DEVICE.CHOOSE_TRANSMITTER.TITLE')}
    >
      {isLocked ? (
        <LockedContent hasFailed={hasFailed} />
      ) : (
        KINDS.map(({ kind, icon }) => (
          <KindCard key={kind} icon={icon} onPress={() => choose(kind)}>
            <Text type="TEXT_L4">{t(titleOfKind(kind))}</Text>
          </KindCard>
        ))
      )}
    </FormPage>
  );
};

/*
 * Offers two cards, one for each kind of connection, and opens the installation form as soon as
 * one is pressed. There is no separate confirm step: the press both marks the card and navigates,
 * and the form learns the choice from its route parameters. Cancel goes back without choosing
 * anything.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useSupportTab } from '../../app/navigation/mainStackRoutes';
import type { MainStackProps } from '../../app/navigation/routeParams';
import { MainStackScreen } from '../../app/navigation/routes';
import { Connection } from '../../domain/enumerations/connection';
import { useTranslation } from '../../i18n/i18n';
import { ScreenContainer, SimpleHeader, Text } from '../../ui';
import { choiceStyles } from '../connectionType/choiceStyles';
import { NeedAssistance } from '../connectionType/NeedAssistance';
import { TypeCard } from '../connectionType/TypeCard';

/** Asks whether a new installation is reached through the cloud or through the QIRO KEY. */
export const ChooseQiroKeyType = ({ navigation }: MainStackProps<MainStackScreen.CHOOSE_QIRO_KEY_TYPE>) => {
  const { t } = useTranslation();
  const openSupportTab = useSupportTab();
  // Undefined until the first press, so neither card starts out selected.
  const [chosen, setChosen] = useState<Connection>();

  // The mark lasts as long as this screen stays mounted, so somebody who comes back from the form
  // can see the earlier choice and pick again. The form receives the choice only as isLocal: true
  // for the local card, false for the connected one.
  const choose = (connection: Connection) => {
    setChosen(connection);
    navigation.navigate(MainStackScreen.MODIFY_INSTALLATION, {
      isNewInstallation: true,
      isLocal: connection === Connection.LOCAL,
    });
  };

  return (
    <ScreenContainer
      header={
        <SimpleHeader
          hasBottomBorder
          rightItems={{ text: t('GLOBAL.CANCEL'), onRightButtonPress: navigation.goBack }}
        />
      }
      stickyFooter={<NeedAssistance onPress={openSupportTab} />}
    >
      <Text type="TEXT_H4" role="heading" customStyle={choiceStyles.title}>
        {t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.TITLE')}
      </Text>
      <View style={choiceStyles.cards}>
        <TypeCard
          type="connected"
          title={t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.CONNECTED_TITLE')}
          subtitle={t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.CONNECTED_SUBTITLE')}
          selected={chosen === Connection.CONNECTED}
          onPress={() => choose(Connection.CONNECTED)}
        />
        <TypeCard
          type="local"
          title={t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.LOCAL_TITLE')}
          subtitle={t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.LOCAL_SUBTITLE')}
          selected={chosen === Connection.LOCAL}
          onPress={() => choose(Connection.LOCAL)}
        />
      </View>
    </ScreenContainer>
  );
};

import { View } from 'react-native';
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useSupportTab } from '../../../app/navigation/mainStackRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { choiceStyles } from '../../../local/connectionType/choiceStyles';
import { NeedAssistance } from '../../../local/connectionType/NeedAssistance';
import { TypeCard } from '../../../local/connectionType/TypeCard';
import { ScreenContainer, SimpleHeader, Text } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { useChooseModeConnect } from './useChooseModeConnect';

/** The choice of how to configure the gateway's connection to the cloud. An SMS is the only option. */
export const ChooseModeConnect = (screen: VykaStackProps<VykaStackScreen.CHOOSE_MODE_CONNECT>) => {
  const { t } = useTranslation();
  const openSupportTab = useSupportTab();
  const { connectBySms, askToCancel } = useChooseModeConnect(screen);

  return (
    <ScreenContainer
      header={
        <SimpleHeader hasBottomBorder rightItems={{ text: t('GLOBAL.CANCEL'), onRightButtonPress: askToCancel }} />
      }
      stickyFooter={<NeedAssistance onPress={openSupportTab} />}
    >
      <Text type="TEXT_H4" role="heading" customStyle={choiceStyles.title}>
        {t('VYKA_CHOOSE_MODE_CONNECT.TITLE')}
      </Text>
      <View style={choiceStyles.cards}>
        <TypeCard
          type="vyka-qirokey"
          title={t('VYKA_CHOOSE_MODE_CONNECT.WITH_QIRO_KEY_TITLE')}
          subtitle={t('VYKA_CHOOSE_MODE_CONNECT.WITH_QIRO_KEY_DESCRIPTION')}
          disabled
        />
        <TypeCard
          type="vyka-sms"
          title={t('VYKA_CHOOSE_MODE_CONNECT.WITH_SMS_TITLE')}
          subtitle={t('VYKA_CHOOSE_MODE_CONNECT.WITH_SMS_DESCRIPTION')}
          selected
          onPress={connectBySms}
        />
      </View>
    </ScreenContainer>
  );
};

/*
 * Shows the instruction page before a local update, with a drawing, a text and a button that
 * continues through `goOn`. The page has two forms. As an onboarding step it takes the step header
 * and shows the title in the page; otherwise the title is in a plain header, and going back runs
 * `leave`.
 */
import { View } from 'react-native';
import type { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { useWayBack } from '../../../app/navigation/useBackInterceptor';
import { useTranslation } from '../../../i18n/i18n';
import { MainQiroKey, QiroKeyIllustrationStyles as styles } from '../../../local/joining/mainQiroKey';
import { ButtonText, ScreenContainer, SimpleHeader, Text } from '../../../ui';
import type { FirmwaresStackProps } from '../routes';
import { onboardingHeader } from './onboardingStep';
import { useFirmwareLocal } from './useFirmwareLocal';

/** Asks the user to plug the KEY into an access-control gateway, and connects the phone to the KEY. */
export const FirmwareLocal = (props: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_LOCAL>) => {
  const { t } = useTranslation();
  // The route can be opened without params. The empty default then makes each field undefined.
  const { params = {} } = props.route;
  const { leave, goOn } = useFirmwareLocal(props);
  // `||` rather than `??`, so that an empty title also falls back to the default text.
  const title = params.title || t('FIRMWARE_LOCAL_RECOVERY.TITLE');
  const stepHeader = onboardingHeader(params, props.navigation.goBack);
  // With a step header, `leave` is not registered and the header's own `goBack` applies. Otherwise
  // the header button and the intercepted way back must both run `leave`.
  useWayBack(stepHeader ? undefined : leave);

  return (
    <ScreenContainer
      header={stepHeader ?? <SimpleHeader title={title} onBackPress={leave} />}
      stickyFooter={<ButtonText onPress={goOn}>{t('GLOBAL.DONE')}</ButtonText>}
      stickyFooterStyle={styles.button}
    >
      <View style={styles.page}>
        <MainQiroKey style={styles.drawing} />
        {stepHeader && (
          <Text type="TEXT_H4" role="heading" customStyle={styles.text}>
            {title}
          </Text>
        )}
        <Text customStyle={styles.text}>{params.description || t('FIRMWARE_LOCAL_RECOVERY.DESCRIPTION')}</Text>
      </View>
    </ScreenContainer>
  );
};

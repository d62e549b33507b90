import { StyleSheet, View } from 'react-native';
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonIcon, ButtonLink, ButtonText, COLORS, Inputs, InputTypes, MARGIN, PADDING, Text } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { OnboardingStep, ownStepsOf } from './OnboardingStep';
import { useSendSms } from './useSendSms';
import { useSmsForm } from './useSmsForm';

/** Composes the SMS that tells the gateway the APN of its SIM card. */
export const OnboardingSecondStep = (screen: VykaStackProps<VykaStackScreen.ONBOARDING_SECOND_STEP>) => {
  const { params } = screen.route;
  const { t } = useTranslation();
  const form = useSmsForm();
  const { onNextPress, hasFailed, proceed, copy } = useSendSms(screen, form);

  const footer = (
    <>
      <ButtonText disabled={!form.apn} onPress={onNextPress}>
        {t('VYKA_ONBOARDING_SECOND_STEP.BUTTON')}
      </ButtonText>
      {hasFailed && (
        <ButtonLink
          variant="secondary"
          text={t('VYKA_ONBOARDING_SECOND_STEP.LINK')}
          onPress={proceed}
          style={styles.link}
        />
      )}
    </>
  );

  return (
    <OnboardingStep params={params} ownStep={ownStepsOf(params)} footer={footer}>
      <Text type="TEXT_H4" role="heading">
        {t('VYKA_ONBOARDING_SECOND_STEP.TITLE_SMS')}
      </Text>
      <View style={styles.group}>
        <Text type="TEXT_L6">{t('VYKA_ONBOARDING_SECOND_STEP.LABEL_SMS')}</Text>
        <View style={styles.row}>
          <Inputs
            type={InputTypes.SELECT}
            id="prefix"
            placeholder={t('GLOBAL.PREFIX')}
            value={`+${form.dialCode}`}
            onPress={form.chooseDialCode}
            style={styles.prefix}
          />
          <Inputs
            type={InputTypes.PHONE_NUMBER}
            id="phone"
            placeholder={t('SIGNUP.CREATE_ACCOUNT.PLACEHOLDER_TELEPHONE')}
            value={form.number}
            setValue={form.typeNumber}
            style={styles.number}
          />
        </View>
      </View>
      <View style={styles.group}>
        <View style={styles.row}>
          <Text type="TEXT_L6" customStyle={styles.wide}>
            {t('VYKA_ONBOARDING_SECOND_STEP.TITLE_APN')}
          </Text>
          <ButtonIcon
            iconName="info-box"
            iconSize="big"
            iconColorCustom="bluette"
            variant="secondary"
            accessibilityLabel={t('VYKA_APN_INFO_DRAWER.TITLE')}
            onPress={form.explainApn}
          />
        </View>
        <Inputs
          id="apn"
          placeholder={t('VYKA_ONBOARDING_SECOND_STEP.TITLE_APN')}
          value={form.apn}
          setValue={form.setApn}
          autoCapitalize="none"
          autoCorrect={false}
        />
      </View>
      <View style={[styles.row, styles.preview]}>
        <Text customStyle={styles.wide}>{form.smsText}</Text>
        <ButtonIcon iconName="copy" variant="secondary" onPress={copy} />
      </View>
    </OnboardingStep>
  );
};

const styles = StyleSheet.create({
  group: { gap: MARGIN.SMALL },
  row: { flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL },
  wide: { flex: 1 },
  prefix: { width: 112 },
  number: { flex: 1 },
  preview: {
    padding: PADDING.SMALL,
    paddingLeft: PADDING.DEFAULT,
    borderRadius: 8,
    backgroundColor: COLORS.BG_LIGHT_BLUE,
  },
  link: { alignSelf: 'center', marginTop: MARGIN.SMALL },
});

/*
 * Builds the contents of three bottom sheets about the configuration SMS. Two of them turn
 * numbered translations into a list and share one layout; the third hands its texts to
 * `GenericDrawer`. None holds state: what a button does comes in as a callback.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, DrawerScroll, GenericDrawer, MARGIN, PADDING, Text } from '../../../ui';
import { type NumberedItem, NumberedList } from './NumberedList';

/**
 * Both lists use these numbers as the ends of translation keys, so a fourth step needs texts in
 * both groups.
 */
const STEPS = [1, 2, 3] as const;

/**
 * The children stay below the `DrawerScroll`, so a button does not move with the list. `style` is
 * taken out of the other props and put last, so a caller can override one of the body's styles and
 * keep the rest.
 */
const StepsDrawer = ({
  title,
  list,
  style,
  children,
  ...others
}: ViewProps & { title: string; list: NumberedItem[] }) => (
  <View {...others} style={[styles.body, style]}>
    <DrawerScroll style={styles.scroll}>
      <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
        {title}
      </Text>
      <NumberedList list={list} />
    </DrawerScroll>
    {children}
  </View>
);

/** What the installer has to do after sending the SMS. */
export const InstallerInstructionsDrawer = ({
  onButtonPress,
  ...others
}: ViewProps & { onButtonPress: () => void }) => {
  const { t } = useTranslation();
  const list = STEPS.map((step) => ({
    title: t(`VYKA_INSTALLER_INSTRUCTIONS_DRAWER.LIST.TITLE_${step}`),
    description: t(`VYKA_INSTALLER_INSTRUCTIONS_DRAWER.LIST.DESCRIPTION_${step}`),
  }));

  return (
    <StepsDrawer {...others} title={t('VYKA_INSTALLER_INSTRUCTIONS_DRAWER.TITLE')} list={list}>
      <ButtonText onPress={onButtonPress} style={styles.button}>
        {t('VYKA_INSTALLER_INSTRUCTIONS_DRAWER.BUTTON')}
      </ButtonText>
    </StepsDrawer>
  );
};

/** How to send the SMS when no messaging app can be opened. */
export const SeparatelySmsDrawer = ({ onCopyPress, ...others }: ViewProps & { onCopyPress: () => void }) => {
  const { t } = useTranslation();
  // Only step 2 has a button, which copies; the others get undefined.
  const list = STEPS.map((step) => ({
    title: t(`VYKA_SEPARATELY_SMS_DRAWER.LIST.TITLE_${step}`),
    description: t(`VYKA_SEPARATELY_SMS_DRAWER.LIST.DESCRIPTION_${step}`),
    button: step === 2 ? { iconName: 'copy', onPress: onCopyPress } : undefined,
  }));

  return <StepsDrawer {...others} title={t('VYKA_SEPARATELY_SMS_DRAWER.TITLE')} list={list} />;
};

export const ApnInfoDrawer = ({ onButtonPress }: { onButtonPress: () => void }) => {
  const { t } = useTranslation();

  return (
    <GenericDrawer
      title={t('VYKA_APN_INFO_DRAWER.TITLE')}
      description={t('VYKA_APN_INFO_DRAWER.DESCRIPTION_1')}
      subDescription={t('VYKA_APN_INFO_DRAWER.DESCRIPTION_2')}
      thirdDescription={t('VYKA_APN_INFO_DRAWER.DESCRIPTION_3')}
      buttonText={t('VYKA_APN_INFO_DRAWER.BUTTON')}
      onButtonPress={onButtonPress}
    />
  );
};

/**
 * `flexShrink` lets the body become smaller than a long list, which leaves the scrolling to the
 * `DrawerScroll`.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, flexShrink: 1, paddingHorizontal: PADDING.DEFAULT },
  scroll: { flexGrow: 1 },
  title: { marginBottom: 24, textAlign: 'center' },
  button: { marginTop: MARGIN.DEFAULT },
});

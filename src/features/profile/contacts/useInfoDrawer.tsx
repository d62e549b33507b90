/*
 * Shows two titled explanations in a bottom sheet, with a footer that offers a link to support and
 * a button to dismiss. The hook only collects what the sheet needs, namely translations, the
 * sheet's `open` and `close` and the support navigation, and returns a function; nothing appears
 * until a caller runs it. The drawer keeps no state and reports its two presses through callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { useSupportTab } from '../../../app/navigation/mainStackRoutes';
import { useTranslation } from '../../../i18n/i18n';
import {
  BOTTOM_SHEET_ID,
  ButtonFooter,
  ButtonText,
  DrawerScroll,
  Icon,
  PADDING,
  Text,
  useBottomSheet,
} from '../../../ui';

type InfoSection = { title: string; description: string; subDescription?: string };

/**
 * `!!` turns an empty `subDescription` into false, so no bare string ends up inside the View,
 * where React Native accepts text only within a Text.
 */
const Section = ({ title, description, subDescription }: InfoSection) => (
  <View style={styles.section}>
    <Icon name="info" size="big" color="black" />
    <View style={styles.texts}>
      <Text type="TEXT_L6" role="heading">
        {title}
      </Text>
      <Text>{description}</Text>
      {!!subDescription && <Text>{subDescription}</Text>}
    </View>
  </View>
);

interface InfoDrawerProps {
  sectionOne: InfoSection;
  /**
   * Without it the drawer shows the first section alone.
   */
  sectionTwo?: InfoSection;
  /**
   * Runs from the footer button, whose label is the general close text; the hook passes the
   * sheet's own `close`.
   */
  onContinuePress: () => void;
  onAssistancePress: () => void;
}

const InfoDrawer = ({ sectionOne, sectionTwo, onContinuePress, onAssistancePress }: InfoDrawerProps) => {
  const { t } = useTranslation();

  return (
    <>
      <DrawerScroll>
        <Section {...sectionOne} />
        {sectionTwo && <Section {...sectionTwo} />}
      </DrawerScroll>
      <ButtonFooter link={{ text: t('TRANSFER_INSTALLATION_INFO.LINK'), onPress: onAssistancePress }}>
        <ButtonText onPress={onContinuePress}>{t('GLOBAL.CLOSE')}</ButtonText>
      </ButtonFooter>
    </>
  );
};

/** Explains how associating an installation with a customer differs from transferring it. */
export const useInfoDrawer = () => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const onAssintancePress = useSupportTab();

  // The section texts are translated at the moment of this call, while the footer's texts are
  // translated inside `InfoDrawer` when it renders.
  const openInfoDrawer = () =>
    open({
      id: BOTTOM_SHEET_ID.INFO_DRAWER,
      content: (
        <InfoDrawer
          sectionOne={{
            title: t('TRANSFER_INSTALLATION_INFO.TITLE_ONE'),
            description: t('TRANSFER_INSTALLATION_INFO.DESCRIPTION_ONE'),
            subDescription: t('TRANSFER_INSTALLATION_INFO.DESCRIPTION_TWO'),
          }}
          sectionTwo={{
            title: t('TRANSFER_INSTALLATION_INFO.TITLE_TWO'),
            description: t('TRANSFER_INSTALLATION_INFO.DESCRIPTION_THREE'),
            subDescription: t('TRANSFER_INSTALLATION_INFO.DESCRIPTION_FOUR'),
          }}
          onContinuePress={close}
          onAssistancePress={onAssintancePress}
        />
      ),
    });

  return openInfoDrawer;
};

const styles = StyleSheet.create({
  section: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    paddingHorizontal: PADDING.DEFAULT,
    paddingBottom: 24,
  },
  texts: { flex: 1, gap: PADDING.SMALL },
});

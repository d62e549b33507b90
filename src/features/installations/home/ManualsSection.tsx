/*
 * Shows a carousel of manuals, each of which opens in the app's web view when pressed. The texts
 * come from the translations and the addresses from the settings; both are joined by position in a
 * fixed list of names. On Android the address is first wrapped in that of a document viewer.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useTranslation } from '../../../i18n/i18n';
import { IS_ANDROID } from '../../../platform/phone';
import { settings } from '../../../platform/settings';
import { COLORS, IconStatusTag, Text, Touchable } from '../../../ui';
import { CarouselSection } from './CarouselSection';
import { CARD_WIDTH, cardStyles } from './cardCarousel';

/**
 * The order is tied to settings.manuals: MANUAL_3, at index 2, gets settings.manuals[2]. The names
 * are also part of the translation keys, so a new one needs an address at the same position and
 * three texts.
 */
const MANUALS = ['MANUAL_1', 'MANUAL_2', 'MANUAL_3', 'MANUAL_4'] as const;

// Android's web view can't draw a PDF.
const linkOf = (manual: string) =>
  IS_ANDROID ? `${settings.documentViewer}/gview?embedded=true&url=${manual}` : manual;

export const ManualsSection = (props: ViewProps) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation<MainStackNavigation>();
  // Built during render because the texts need t, which comes from a hook.
  const manuals = MANUALS.map((name, index) => ({
    title: t(`HOME.MANUALS.MANUALS.${name}.SECTION_TITLE`),
    description: t(`HOME.MANUALS.MANUALS.${name}.SECTION_DESCRIPTION`),
    subDescription: t(`HOME.MANUALS.MANUALS.${name}.SECTION_SUBDESCRIPTION`),
    link: linkOf(settings.manuals[index]),
  }));

  // The caller's props are spread first, so they can't replace the title, the data or the way a
  // card is drawn.
  return (
    <CarouselSection
      {...props}
      title={t('HOME.MANUALS.SECTION_TITLE')}
      data={manuals}
      itemWidth={CARD_WIDTH}
      carouselStyle={cardStyles.carousel}
      renderItem={({ title, description, subDescription, link }) => (
        <Touchable
          onPress={() => navigate(MainStackScreen.WEBVIEW, { title, link, isPdf: true, incognito: false })}
          style={[cardStyles.card, styles.card]}
        >
          <IconStatusTag iconName="manual" customColor={COLORS.BG_CARDS} />
          <View>
            <Text type="TEXT_L8" isDarkTheme>
              {title}
            </Text>
            <Text type="TEXT_L11" isDarkTheme>
              {description}
            </Text>
            <Text type="TEXT_L10" customStyle={styles.code}>
              {subDescription}
            </Text>
          </View>
        </Touchable>
      )}
    />
  );
};

const styles = StyleSheet.create({
  card: { justifyContent: 'space-between', padding: 12, backgroundColor: COLORS.BG_QIRO },
  code: { color: COLORS.BG_QIRO_DARK_BLUE },
});

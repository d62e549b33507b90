/*
 * Shows a carousel of tutorial videos as picture cards, each of which plays its video in the web
 * view. The fixed part of a video, its name, drawing and address, is joined once by position when
 * the module loads. The texts are looked up by name while a card is rendered, since t comes from a
 * hook.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useTranslation } from '../../../i18n/i18n';
import { settings } from '../../../platform/settings';
import { COLORS, Icon, Text } from '../../../ui';
import { CarouselSection } from './CarouselSection';
import { CARD_WIDTH, cardStyles } from './cardCarousel';
import { PictureCard } from './PictureCard';
import { tutorialPictures } from './pictures';

/**
 * Three lists are matched by index: VIDEO_2 gets tutorialPictures[1] and
 * settings.tutorialVideos[1]. Changing the order in one of them alone would put a picture or a
 * text on the wrong video. The settings are read only once, on import.
 */
const VIDEOS = (['VIDEO_1', 'VIDEO_2', 'VIDEO_3', 'VIDEO_4'] as const).map((name, index) => ({
  name,
  drawing: tutorialPictures[index],
  link: settings.tutorialVideos[index],
}));

export const TrainingSection = (props: ViewProps) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation<MainStackNavigation>();

  return (
    <CarouselSection
      {...props}
      title={t('HOME.VIDEO_TUTOTIAL.SECTION_TITLE')}
      subtitle={t('HOME.VIDEO_TUTOTIAL.SECTION_SUBTITLE')}
      data={VIDEOS}
      itemWidth={CARD_WIDTH}
      carouselStyle={cardStyles.carousel}
      renderItem={({ name, drawing, link }) => {
        // The same title stands on the card and is handed to the web view.
        const title = t(`HOME.VIDEO_TUTOTIAL.VIDEOS.${name}.SECTION_TITLE`);
        const play = () => navigate(MainStackScreen.WEBVIEW, { title, link, isVideo: true });

        return (
          <PictureCard drawing={drawing} onPress={play} style={cardStyles.card} bandHeight={78} bandStyle={styles.band}>
            <Text type="TEXT_L10" isDarkTheme numberOfLines={2}>
              {title}
            </Text>
            <View style={styles.lastLine}>
              <Text type="TEXT_L11" isDarkTheme>
                {t(`HOME.VIDEO_TUTOTIAL.VIDEOS.${name}.SECTION_SUBTITLE`)}
              </Text>
              <Icon name="play" size="statusSmall" color="black" backgroundColor={COLORS.WHITE} style={styles.button} />
            </View>
          </PictureCard>
        );
      }}
    />
  );
};

const styles = StyleSheet.create({
  band: { justifyContent: 'space-between', paddingVertical: 8, paddingHorizontal: 12 },
  lastLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  button: { width: 24, height: 24 },
});

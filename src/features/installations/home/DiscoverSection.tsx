/*
 * Shows a carousel of cards that lead to web pages. `useServices` builds one entry per service
 * with its picture, texts and press handler, and `DiscoverSection` draws each entry as a card as
 * wide as the window. Some services open in the browser of the phone and others on the app's own
 * web screen, which also needs a title.
 */
import { useNavigation } from '@react-navigation/native';
import { Linking, StyleSheet, useWindowDimensions, View, type ViewProps } from 'react-native';
import { authSelectors } from '../../../account';
import {
  getCatalogLink,
  getContactUsLink,
  getDocsLink,
  getQiroSiteLink,
  getSparePartsLink,
  getTrainingLabLink,
} from '../../../app/externalLinks';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { countryNameToISO6391LanguageCode, countryNameToISO31661Alpha2CountryCode } from '../../../i18n/countries';
import { useTranslation } from '../../../i18n/i18n';
import { Icon, PADDING, Text } from '../../../ui';
import { CarouselSection } from './CarouselSection';
import { PictureCard } from './PictureCard';
import { servicePictures } from './pictures';

/** Links to the maker's services. The addresses depend on the user's country, not on the app's language. */
const useServices = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation<MainStackNavigation>();
  const { genericErrorToast } = useHelperToast();
  // Undefined while there is no user info. A name that is not known still leads to usable links:
  // Home.test.tsx expects `uk` and `en` for 'Atlantis'.
  const countryName = useAppSelector((state) => authSelectors.getUserInfo(state)?.countryName);
  const country = countryNameToISO31661Alpha2CountryCode(countryName);
  const language = countryNameToISO6391LanguageCode(countryName);

  // One name selects the picture and both texts, so a new service needs an entry in
  // `servicePictures` and two translations. `open` receives the translated title for the web
  // screen; the browser variant ignores it.
  const service = (name: keyof typeof servicePictures, open: (title: string) => void) => {
    const title = t(`HOME.DISCOVER.SERVICES.${name}.SECTION_TITLE`);
    return {
      drawing: servicePictures[name],
      title,
      description: t(`HOME.DISCOVER.SERVICES.${name}.SECTION_SUBTITLE`),
      onPress: () => open(title),
    };
  };
  // Returns a handler, so the link is fixed during the render but opened only on a press. A
  // rejected promise ends in the error toast.
  const inBrowser = (link: string) => () => Linking.openURL(link).catch(genericErrorToast);
  const inApp = (link: string, incognito: boolean) => (title: string) =>
    navigate(MainStackScreen.WEBVIEW, { title, link, incognito });

  // The order here is the order of the cards. Only the parts portal goes by the country code; the
  // others go by the language. The array is new on each render, which does not move the carousel,
  // since its effect watches the length and not the array.
  return [
    service('PARTS_PORTAL', inBrowser(getSparePartsLink(country))),
    service('CATALOG', inApp(getCatalogLink(language), true)),
    service('TRAINING', inBrowser(getTrainingLabLink(language))),
    service('DOCUMENTATION', inApp(getDocsLink(language), false)),
    service('SITE', inApp(getQiroSiteLink(language), true)),
    service('CONTACT', inApp(getContactUsLink(language), true)),
  ];
};

/**
 * No `itemWidth` is passed, so the carousel snaps by the window's width. The cards take the same
 * width, and each swipe therefore ends on a whole card.
 */
export const DiscoverSection = (props: ViewProps) => {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const services = useServices();

  return (
    <CarouselSection
      {...props}
      title={t('HOME.DISCOVER.SECTION_TITLE')}
      data={services}
      carouselStyle={styles.carousel}
      renderItem={({ drawing, title, description, onPress }) => (
        <PictureCard drawing={drawing} onPress={onPress} style={{ width }} bandHeight={136} bandStyle={styles.band}>
          <View style={styles.texts}>
            <Text type="TEXT_B1" isDarkTheme>
              {title}
            </Text>
            <Text isDarkTheme>{description}</Text>
          </View>
          <Icon name="arrow-right" color="white" />
        </PictureCard>
      )}
    />
  );
};

/**
 * The texts take 80% of the band and may shrink further, which leaves room for the arrow.
 */
const styles = StyleSheet.create({
  carousel: { height: 280, marginTop: 18 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: PADDING.SMALL,
    paddingHorizontal: PADDING.DEFAULT,
  },
  texts: { flexShrink: 1, width: '80%' },
});

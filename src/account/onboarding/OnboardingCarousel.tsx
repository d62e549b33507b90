/*
 * Shows a row of full-width pages, one for each title, with a progress header above and buttons
 * below. The page index is the shared state: both the "next" button and a swipe set it, and the
 * header, the button's text and the accessible page follow it. The last page's button and the skip
 * link both end in `finish`.
 */
import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { MainStackProps } from '../../app/navigation/routeParams';
import { BottomTabStackScreen, MainStackScreen } from '../../app/navigation/routes';
import { useAppDispatch } from '../../app/storeHooks';
import { useTranslation } from '../../i18n/i18n';
import { SnappingList } from '../../platform/snappingList';
import type { SnappingListHandle } from '../../platform/snappingList.types';
import { ButtonLink, ButtonText, COLORS, PADDING, Picture, ProgressHeader, ScreenContainer, Text } from '../../ui';
import { authActions } from '..';
import { carouselPictures, PICTURE_GRID } from './carousel/pictures';

/**
 * The position of a title also picks its picture from `carouselPictures`, so the two lists must
 * keep the same order and length. The number of titles sets the number of steps.
 */
const TITLES = [
  'ONBOARDING.TITLE_1',
  'ONBOARDING.TITLE_2',
  'ONBOARDING.TITLE_3',
  'ONBOARDING.TITLE_4',
  'ONBOARDING.TITLE_5',
] as const;

/** Presents the app's functions after a user's first login. */
export const OnboardingCarousel = ({ navigation }: MainStackProps<MainStackScreen.ONBOARDING_CAROUSEL>) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // Taken from the window on each render, so page width, snapping interval and scroll targets
  // agree after the phone is turned.
  const { width } = useWindowDimensions();
  const pages = useRef<SnappingListHandle>(null);
  // Counts from 0, while the header counts from 1: page 0 is shown as step 1 of 5.
  const [page, setPage] = useState(0);
  const isLast = page === TITLES.length - 1;

  // Leads to the home tab and records that the carousel is no longer due. Skipping counts the same
  // as reading to the end.
  const finish = () => {
    navigation.navigate(MainStackScreen.BOTTOM_TAB_STACK, { screen: BottomTabStackScreen.HOME });
    dispatch(authActions.setIsFirstLogin(false));
  };
  // Used on every page but the last, so `page + 1` stays within the titles. With a width of 400,
  // page 1 scrolls to 800 and becomes page 2.
  const showNext = () => {
    pages.current?.scrollTo((page + 1) * width);
    // Set here as well, so the header and button do not depend on the list reporting a scroll that
    // no finger caused.
    setPage(page + 1);
  };

  // After a swipe the offset is divided by the width and rounded, because it may miss the exact
  // multiple: 799.6 / 400 gives 1.999 and thus page 2. Pages other than the current one stay
  // mounted but are hidden from screen readers.
  return (
    <ScreenContainer
      disableScroll
      header={<ProgressHeader hasBackButton={false} hasAbortButton={false} step={page + 1} totalStep={TITLES.length} />}
      stickyFooter={
        <View style={styles.footer}>
          <ButtonText onPress={isLast ? finish : showNext} style={styles.button}>
            {t(isLast ? 'GLOBAL.GO_HOMEPAGE' : 'GLOBAL.NEXT')}
          </ButtonText>
          <ButtonLink darkTheme text={t('GLOBAL.SKIP')} onPress={finish} />
        </View>
      }
    >
      <SnappingList ref={pages} interval={width} onSwipeEnd={({ offset }) => setPage(Math.round(offset / width))}>
        {TITLES.map((title, index) => (
          <View key={title} aria-hidden={index !== page} style={[styles.page, { width }]}>
            <Picture drawing={carouselPictures[index]} viewBox={PICTURE_GRID} style={styles.picture} />
            <Text type="TEXT_H3" role="heading" customStyle={styles.title}>
              {t(title)}
            </Text>
          </View>
        ))}
      </SnappingList>
    </ScreenContainer>
  );
};

/**
 * The picture may shrink and keeps its 4:3 shape, which leaves room for the title on low screens.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', gap: 32, paddingHorizontal: 24 },
  picture: { width: '100%', maxWidth: 360, flexShrink: 1, aspectRatio: 4 / 3 },
  title: { textAlign: 'center', color: COLORS.PRIMARY_DARK_BLUE_5 },
  footer: { alignItems: 'center', gap: PADDING.DEFAULT, paddingHorizontal: PADDING.DEFAULT },
  button: { alignSelf: 'stretch' },
});

/*
 * Lays out a progress header, a counter of the tags read, a picture and the button that leads on.
 * It reads no tags itself: the parent passes the count and the picture, and decides what each
 * button does. Its outermost element is a fragment, so the parent has to provide the container
 * that fills the screen.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  Chip,
  chipVariantOf,
  DEFAULT_BOTTOM_MARGIN_NO_SAFEAREA,
  MARGIN,
  PADDING,
  ProgressHeader,
  Text,
} from '../../../ui';
import { READING_STEP, TOTAL_STEPS } from './wizard';

interface ReadingStepProps {
  /** The number of tags read so far */
  count: number;
  /** Light texts, for use on top of the camera's picture */
  darkTheme?: boolean;
  onBack: () => void;
  onAbort: () => void;
  /**
   * Cannot run while `count` is 0, because the button is disabled then. The next step therefore
   * starts with at least one tag.
   */
  onDone: () => void;
  /** The picture in the middle */
  children: ReactNode;
}

/** The common parts of `TagAddLocal` and `TagAddQrcode`. The background is transparent. */
export const ReadingStep = ({ count, darkTheme = false, onBack, onAbort, onDone, children }: ReadingStepProps) => {
  const { t } = useTranslation();
  // The inset is 0 on a phone without a bottom safe area; `||` then picks the default margin, so
  // the button does not touch the edge.
  const { bottom } = useSafeAreaInsets();

  return (
    <>
      <ProgressHeader
        step={READING_STEP}
        totalStep={TOTAL_STEPS}
        darkTheme={darkTheme}
        onPressBack={onBack}
        onPressAbort={onAbort}
      />
      <View style={[styles.body, { paddingBottom: bottom || DEFAULT_BOTTOM_MARGIN_NO_SAFEAREA }]}>
        <Text type="TEXT_L7" isDarkTheme={darkTheme}>
          {t('VYKA_TAG.DETECT_AT_LEAST_ONE_TAG')}
        </Text>
        <View style={styles.row}>
          <Text type="TEXT_L6" role="heading" isDarkTheme={darkTheme} customStyle={styles.title}>
            {t('VYKA_TAG.DETECTED_TAGS')}
          </Text>
          <Chip testID="tags-read" variant={chipVariantOf(count)} leftIcon={{ name: 'card' }}>
            {count}
          </Chip>
        </View>
        <View style={styles.picture}>{children}</View>
        <ButtonText leftIcon="add-link" disabled={count === 0} onPress={onDone}>
          {t('VYKA_TAG.ASSOCIATE_TAGS')}
        </ButtonText>
      </View>
    </>
  );
};

/**
 * `body` fills the space under the header, and `picture` takes what the other children leave,
 * which keeps the button at the bottom.
 */
const styles = StyleSheet.create({
  body: { flex: 1, gap: MARGIN.DEFAULT, paddingTop: 24, paddingHorizontal: PADDING.DEFAULT },
  row: { flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL },
  title: { flex: 1 },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

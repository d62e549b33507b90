/*
 * Draws a scenario as a centred card with an icon, its name and the installation it belongs to.
 * The exported wrapper adds the outer frame, and both get the same props.
 */
import { StyleSheet, View } from 'react-native';
import type { Scenario } from '../../../domain/records/notices';
import { useTranslation } from '../../../i18n/i18n';
import { CircleIcon, COLORS, PADDING, Text } from '../../../ui';

interface ScenarioDetailProps {
  /**
   * May be undefined, for instance when no stored scenario has the requested id; the heading is
   * then empty.
   */
  scenario?: Scenario;
  /**
   * An empty string leaves out the whole installation line, so no label stands without a name.
   */
  siteName: string;
}

const ScenarioDetail = ({ scenario, siteName }: ScenarioDetailProps) => {
  const { t } = useTranslation();

  return (
    <View style={styles.card}>
      <CircleIcon name="scenarios" size="statusBig" color="black" backgroundColor={COLORS.WHITE} style={styles.disc} />
      <Text type="TEXT_H2" role="heading" numberOfLines={4} customStyle={styles.text}>
        {scenario?.name}
      </Text>
      {!!siteName && <Text customStyle={styles.text}>{`${t('GLOBAL.INSTALLATION')}: ${siteName}`}</Text>}
    </View>
  );
};

/** A `ScenarioDetail` that fills the height between header and footer. */
export const TemplateScenarioDetail = (props: ScenarioDetailProps) => (
  <View style={styles.frame}>
    <ScenarioDetail {...props} />
  </View>
);

/**
 * `flex: 1` is needed on both frame and card: the frame takes the free height and the card fills
 * the frame.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, padding: PADDING.DEFAULT },
  card: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: PADDING.DEFAULT,
    padding: PADDING.DEFAULT,
    borderRadius: 8,
    backgroundColor: COLORS.BG_GREY_LIGHT,
  },
  disc: { width: 80, height: 80 },
  text: { textAlign: 'center' },
});

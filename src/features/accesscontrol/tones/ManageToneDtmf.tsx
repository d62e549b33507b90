/*
 * Lists the DTMF tones of a device in two groups: the fixed ones as a strip of cards at the top,
 * the others as rows that open the tone form. An effect asks for the tones, and they reach the
 * screen through the store, which useTone reads and filters by the search text. The strip travels
 * as the list's header, so it belongs to the same list as the rows.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { PADDING, RowSeparator } from '../../../ui';
import { vykaAsync } from '../data';
import type { VykaStackProps } from '../routes';
import { AccessList, percentageOf } from '../shared/AccessList';
import { useIsProgramming } from '../shared/useIsProgramming';
import { ToneCard } from './ToneCard';
import { ToneItem } from './ToneItem';
import { useTone } from './useTone';

export const ManageToneDtmf = ({ navigation, route }: VykaStackProps<VykaStackScreen.MANAGE_TONE_DTMF>) => {
  const { device } = route.params;
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const isProgramming = useIsProgramming(device);
  // The search narrows both groups, while current and max come from the store's counters and stay
  // the same during a search. A tone whose fixed is neither true nor false appears in neither
  // group.
  const { toneFixed, toneNotFixed, current, max, onFilterList } = useTone({ deviceId: device.id });

  // Runs when the screen mounts and again if the device changes.
  useEffect(() => {
    dispatch(vykaAsync.fetchTones({ gatewayId: device.id }));
  }, [dispatch, device.id]);

  // The same separator closes the rows above and below. With no rows, also when a search finds
  // none, both disappear, so two lines never meet.
  const edge = toneNotFixed.length > 0 ? <RowSeparator /> : null;

  return (
    <AccessList
      header={{
        device,
        title: t('VYKA_MODULE_TONE.TITLE'),
        description: t('VYKA_MODULE_TONE.CURRENT_CODES', { num: current }),
        totalPercentage: t('VYKA_MODULE_TONE.TOT_CODES', { num: max }),
        progressPercentage: percentageOf({ current, max }),
        onSearch: onFilterList,
      }}
      ListHeaderComponent={
        <>
          <ScrollView
            horizontal
            bounces={false}
            showsHorizontalScrollIndicator={false}
            style={styles.strip}
            contentContainerStyle={styles.cards}
          >
            {toneFixed.map((tone) => (
              <ToneCard key={tone.objId} tone={tone} />
            ))}
          </ScrollView>
          {edge}
        </>
      }
      ListFooterComponent={edge}
      name="dtmfTones"
      items={toneNotFixed}
      keyOf={({ objId }) => objId}
      renderRow={(dtmfTone) => (
        <ToneItem
          tone={dtmfTone}
          onPress={() => navigation.navigate(VykaStackScreen.ADD_EDIT_TONE, { device, dtmfTone })}
        />
      )}
      onAdd={isProgramming ? undefined : () => navigation.navigate(VykaStackScreen.ADD_EDIT_TONE, { device })}
    />
  );
};

/**
 * The strip grows by PADDING.DEFAULT on each side and the cards get the same amount back as
 * content padding, so the first card still starts where the strip would have begun without the
 * margin.
 */
const styles = StyleSheet.create({
  // The cards scroll from one edge of the screen to the other.
  strip: { marginHorizontal: -PADDING.DEFAULT },
  cards: { gap: 12, padding: PADDING.DEFAULT, paddingTop: PADDING.SMALL },
});

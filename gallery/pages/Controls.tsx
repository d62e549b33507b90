/*
 * Shows switches, checkboxes, copyable texts, plain cards and action cards in their variants. Two
 * pieces of local state drive the samples that react to a press; the others have fixed props, so
 * that disabled, unselected or handlerless variants stay as they are.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionCard, Card, CheckboxText, CopyText, PADDING, Text, ToggleSwitch } from '../../src/ui';
import { Section } from './Section';
import { LONG_WORD, nothing, SENTENCE } from './samples';

/**
 * The action cards are written as an array so that each can be wrapped in a cell. The wrapper
 * takes over the card's own key through card.key, so the keys 1 to 4 must stay distinct.
 */
export const Controls = () => {
  // Two switches share this value, the second one inverted. While isOn is true, "Dunkel" is off;
  // switching it on reports true, stores false, and so turns "Licht" off.
  const [isOn, setIsOn] = useState(true);
  const [isSelected, setIsSelected] = useState(true);

  return (
    <>
      <Section name="ToggleSwitch">
        <View style={styles.row}>
          <ToggleSwitch aria-label="Licht" value={isOn} onValueChange={setIsOn} />
          <ToggleSwitch aria-label="Dunkel" value={!isOn} onValueChange={(value) => setIsOn(!value)} />
          <ToggleSwitch value disabled onValueChange={nothing} />
          <ToggleSwitch disabled onValueChange={nothing} />
          <ToggleSwitch value />
        </View>
      </Section>
      <Section name="CheckboxText">
        <CheckboxText selected={isSelected} text="Ausgewählt" onPress={() => setIsSelected(!isSelected)} />
        <CheckboxText text={SENTENCE} onPress={nothing} />
        <CheckboxText selected text="Nicht verfügbar" disabled />
      </Section>
      <Section name="CopyText">
        <CopyText text="techniker@example.com" />
        <CopyText text="00:1B:63:84:45:E6" type="copy-grey" />
        <CopyText text={`https://example.com/${LONG_WORD}/${LONG_WORD}`} iconCopyColor="red" />
      </Section>
      <Section name="Card">
        <Card style={styles.card}>
          <Text>{SENTENCE}</Text>
        </Card>
        <Card withShadow={false} style={styles.card}>
          <Text>Ohne Schatten</Text>
        </Card>
      </Section>
      <Section name="ActionCard">
        <View style={styles.row}>
          {[
            <ActionCard key={1} iconName="settings" text="Einstellungen" hasBadge onCardPress={nothing} />,
            <ActionCard key={2} iconName="encripted" text={LONG_WORD} onCardPress={nothing} />,
            <ActionCard key={3} iconName="timer" text="Nicht verfügbar" disabled onCardPress={nothing} />,
            <ActionCard key={4} iconName="firmware-update" text={SENTENCE} type="TEXT_L8" onCardPress={nothing} />,
          ].map((card) => (
            <View key={card.key} style={styles.cell}>
              {card}
            </View>
          ))}
        </View>
      </Section>
    </>
  );
};

/**
 * A cell starts at 40 % of the row and grows. Two cells take 80 % and fit as long as the gap stays
 * below the remaining fifth; a third would need 120 %, so it wraps, which gives two cards per row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: PADDING.SMALL },
  card: { padding: PADDING.DEFAULT },
  cell: { flexBasis: '40%', flexGrow: 1, flexDirection: 'row' },
});

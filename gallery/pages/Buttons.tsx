/*
 * Shows the app's buttons and status pills in their variants and states. `Buttons` returns a flat
 * array of keyed sections, not a single element. Text, link and icon buttons appear twice, once
 * light and once dark, by a flag that goes to the section and to most of its buttons. Long words
 * and sentences beside short labels show how the layout copes with them.
 */
import { StyleSheet, View } from 'react-native';
import {
  ButtonIcon,
  ButtonLink,
  ButtonText,
  type ButtonVariant,
  COLORS,
  ColoredButtonAutomationStatus,
  Icon,
  PADDING,
  ProgressButton,
  ProgressButtonVariant,
  StatusPill,
  Text,
} from '../../src/ui';
import { Section } from './Section';
import { LONG_WORD, nothing, SENTENCE } from './samples';

/**
 * The type leaves nothing to iterate over at run time, so a new variant has to be added here by
 * hand.
 */
const VARIANTS: ButtonVariant[] = ['primary', 'secondary', 'tertiary'];

/**
 * Each variant stands as a pair, enabled beside disabled. The three buttons below them try a long
 * word, a sentence and children of their own in place of a plain text.
 */
const TextButtons = ({ dark }: { dark: boolean }) => (
  <Section name={`ButtonText${dark ? ', dark' : ''}`} dark={dark}>
    {VARIANTS.map((variant) => (
      <View key={variant} style={styles.pair}>
        <ButtonText variant={variant} darkTheme={dark} onPress={nothing} style={styles.half}>
          Speichern
        </ButtonText>
        <ButtonText variant={variant} darkTheme={dark} disabled leftIcon="lock" style={styles.half}>
          Speichern
        </ButtonText>
      </View>
    ))}
    <ButtonText darkTheme={dark} leftIcon="wifi-protected-setup" rightIcon="forward" onPress={nothing}>
      {LONG_WORD}
    </ButtonText>
    <ButtonText darkTheme={dark} variant="secondary" rightIcon="forward" onPress={nothing}>
      {SENTENCE}
    </ButtonText>
    <ButtonText darkTheme={dark} onPress={nothing}>
      <Icon name="add" color="black" />
      <Text type="TEXT_H6">Eigener Inhalt</Text>
    </ButtonText>
  </Section>
);

/**
 * Unlike in the other sections, `darkTheme` is the opposite of `dark` here: the links of the dark
 * section get false. The disabled secondary link appears in the light section alone, as React
 * draws nothing for the false that the condition gives in the dark one.
 */
const Links = ({ dark }: { dark: boolean }) => (
  <Section name={`ButtonLink${dark ? ', dark' : ''}`} dark={dark}>
    <ButtonLink text="Hilfe anfordern" darkTheme={!dark} onPress={nothing} />
    <ButtonLink text="Hilfe anfordern" darkTheme={!dark} type="underlined" rightIcon="forward" onPress={nothing} />
    <ButtonLink text={SENTENCE} darkTheme={!dark} leftIcon="info" onPress={nothing} />
    <ButtonLink text="Nicht verfügbar" darkTheme={!dark} disabled />
    {!dark && <ButtonLink text="Nicht verfügbar, secondary" variant="secondary" disabled />}
    <ButtonLink text="Eigene Farbe" customColor={dark ? 'black' : 'red'} leftIcon="delete" onPress={nothing} />
  </Section>
);

/**
 * The last button brings its own icon and background colours and gets no `darkTheme` in either
 * section.
 */
const IconButtons = ({ dark }: { dark: boolean }) => (
  <Section name={`ButtonIcon${dark ? ', dark' : ''}`} dark={dark}>
    <View style={styles.pair}>
      <ButtonIcon iconName="add" darkTheme={dark} onPress={nothing} />
      <ButtonIcon iconName="add" darkTheme={dark} disabled />
      <ButtonIcon iconName="close" variant="secondary" darkTheme={dark} onPress={nothing} />
      <ButtonIcon iconName="close" variant="secondary" darkTheme={dark} disabled />
      <ButtonIcon iconName="add" darkTheme={dark} style={styles.floating} onPress={nothing} />
      <ButtonIcon iconName="forward" iconSize="small" darkTheme={dark} style={styles.small} onPress={nothing} />
      <ButtonIcon iconName="edit" iconColorCustom="bluette" backgroundColor={COLORS.BG_LIGHT_BLUE} onPress={nothing} />
    </View>
  </Section>
);

/**
 * The variants come from the object itself, so a new one shows up without a change here. Each
 * yields three buttons side by side in one array, hence the suffixes that keep their keys
 * distinct.
 */
const ProgressButtons = () => (
  <Section name="ProgressButton">
    <View style={styles.pair}>
      {Object.values(ProgressButtonVariant).flatMap((variant) => [
        <ProgressButton key={variant} variant={variant} text="Programmieren" currentStep={40} onPressed={nothing} />,
        <ProgressButton key={`${variant} warning`} variant={variant} text={LONG_WORD} currentStep={40} warning />,
        <ProgressButton key={`${variant} disabled`} variant={variant} text={SENTENCE} currentStep={40} disabled />,
      ])}
    </View>
  </Section>
);

/**
 * The position of a text is its state: "Unbekannt" is 0, "Geschlossen" 1, "In Bewegung" 2 and
 * "Offen" 3. Changing the order would pair texts with other states. The long sentence uses 3 as
 * well, with an icon of its own.
 */
const StatusPills = () => (
  <>
    <Section name="ColoredButtonAutomationStatus">
      <View style={styles.pair}>
        {['Unbekannt', 'Geschlossen', 'In Bewegung', 'Offen'].map((text, state) => (
          <ColoredButtonAutomationStatus key={text} text={text} state={state} onPress={nothing} />
        ))}
        <ColoredButtonAutomationStatus text={SENTENCE} state={3} leftIcon="sleep" />
      </View>
    </Section>
    <Section name="StatusPill">
      <View style={styles.pair}>
        <StatusPill text="Offen" backgroundColor={COLORS.YELLOW_LIGHT} color={COLORS.YELLOW_DARK} onPress={nothing} />
        <StatusPill text={SENTENCE} backgroundColor={COLORS.BG_GREEN} color={COLORS.GREEN_DARK} />
      </View>
    </Section>
  </>
);

/**
 * React needs distinct keys within an array, so the flag is part of them: "texts false" and "texts
 * true".
 */
export const Buttons = () => [
  <StatusPills key="pills" />,
  <ProgressButtons key="progress" />,
  ...[false, true].flatMap((dark) => [
    <TextButtons key={`texts ${dark}`} dark={dark} />,
    <Links key={`links ${dark}`} dark={dark} />,
    <IconButtons key={`icons ${dark}`} dark={dark} />,
  ]),
];

/**
 * The components above may refer to this constant because they read it only when they render,
 * after the module has run. In a pair, `half` lets both buttons grow to fill the row, and
 * `flexWrap` moves what does not fit to the next line.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: PADDING.SMALL },
  half: { flexGrow: 1 },
  floating: { width: 52, height: 52 },
  small: { width: 24, height: 24 },
});

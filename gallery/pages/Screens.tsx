/*
 * Shows whole-screen layouts and their headers inside bordered boxes, so that several screens fit
 * on one scrolling page. Prepared screens with footer, floating button or dark theme sit in a map
 * and are rendered by a loop; the drawer variant and the header samples are written out directly.
 * The styles and the filler content have to be defined before that map, because its elements are
 * created while the module loads.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ButtonIcon,
  ButtonText,
  COLORS,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  FLOAT_ADD_BUTTON_VIEW_STYLE,
  Inputs,
  PADDING,
  ProgressHeader,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../src/ui';
import { InsideSheetContext } from '../../src/ui/sheet/DrawerScroll';
import { Section } from './Section';
import { LONG_WORD, nothing, SENTENCE } from './samples';

/**
 * phone has a fixed height, so a screen has 420 to fill even when its content is short. drawer
 * sets only a maximum, so a short drawer can shrink to its content and a long one stops at 420.
 */
const styles = StyleSheet.create({
  phone: { height: 420, borderWidth: 1, borderColor: COLORS.GREY_NORMAL },
  drawer: { maxHeight: 420, borderWidth: 1, borderColor: COLORS.GREY_NORMAL },
  lines: { padding: PADDING.DEFAULT, gap: PADDING.SMALL },
  addButton: { width: 52, height: 52 },
});

/**
 * Filler for a screen body: an input followed by twelve numbered lines. The index runs from 0 to
 * 11 and is shown plus one, so the text counts from 1 to 12.
 */
const Lines = () => (
  <View style={styles.lines}>
    <Inputs placeholder="Name" />
    {Array.from({ length: 12 }, (_, line) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change
      <Text key={line}>{`${line + 1}. ${SENTENCE}`}</Text>
    ))}
  </View>
);

/**
 * Each key is both the heading of a section and its React key. The elements are created once and
 * reused on every render, so they can take only values known at load time, not state or props of
 * the page.
 */
const SCREENS: Record<string, ReactElement> = {
  'ScreenContainer, footer': (
    <ScreenContainer
      header={<SimpleHeader title="Name und Beschreibung" onBackPress={nothing} hasBottomBorder />}
      stickyFooter={<ButtonText onPress={nothing}>Speichern</ButtonText>}
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
    >
      <Lines />
    </ScreenContainer>
  ),
  'ScreenContainer, floating button': (
    <ScreenContainer
      header={<SimpleHeader title="Kontakte" onBackPress={nothing} />}
      stickyFooter={
        <ButtonIcon iconName="add" style={[styles.addButton, FLOAT_ADD_BUTTON_VIEW_STYLE]} onPress={nothing} />
      }
    >
      <Lines />
    </ScreenContainer>
  ),
  'ScreenContainer, dark, short': (
    <ScreenContainer darkTheme header={<SimpleHeader title="Werkzeuge" isTransparent rightItems={{ icon: 'more' }} />}>
      <View style={styles.lines}>
        <Text>{SENTENCE}</Text>
      </View>
    </ScreenContainer>
  ),
};

/**
 * InsideSheetContext.Provider without an explicit value expression passes true, which tells the
 * components below that they are in a sheet though no sheet is open. The ProgressHeader samples
 * cover the start, the middle and the end of the range with steps 0, 2 and 5 of 5. Screens from
 * the map get the phone box here, so a new entry needs no frame of its own.
 */
export const Screens = () => (
  <>
    <Section name="ScreenContainer, in a drawer">
      <View style={styles.drawer}>
        <InsideSheetContext.Provider value>
          <ScreenContainer>
            <View style={styles.lines}>
              <Text>{SENTENCE}</Text>
              <ButtonText onPress={nothing}>Bestätigen</ButtonText>
            </View>
          </ScreenContainer>
        </InsideSheetContext.Provider>
      </View>
    </Section>
    <Section name="SimpleHeader">
      <SimpleHeader />
      <SimpleHeader title="Titel" onBackPress={nothing} onTitlePress={nothing} hasBottomBorder />
      <SimpleHeader title={SENTENCE} onBackPress={nothing} rightItems={{ text: 'Abbrechen', icon: 'close' }} />
      <SimpleHeader title={LONG_WORD} onBackPress={nothing} onLinkPress={nothing} />
      <SimpleHeader onBackPress={nothing} rightItems={[{ icon: 'search' }, { icon: 'more' }]} />
    </Section>
    <Section name="SimpleHeader, dark" dark>
      <SimpleHeader title="Code scannen" isTransparent onBackPress={nothing} onLinkPress={nothing} infoText="Hilfe" />
    </Section>
    <Section name="ProgressHeader">
      <ProgressHeader title={SENTENCE} step={2} totalStep={5} />
      <ProgressHeader title="Ohne zurück" step={0} totalStep={5} hasBackButton={false} abortText="GLOBAL.SKIP" />
      <ProgressHeader step={5} totalStep={5} hasAbortButton={false} />
    </Section>
    <Section name="ProgressHeader, dark" dark>
      <ProgressHeader title="Gateway" step={2} totalStep={5} darkTheme />
    </Section>
    {Object.entries(SCREENS).map(([name, screen]) => (
      <Section key={name} name={name}>
        <View style={styles.phone}>{screen}</View>
      </Section>
    ))}
  </>
);

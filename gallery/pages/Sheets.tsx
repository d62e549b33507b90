/*
 * Draws the gallery page for bottom sheets, toasts and a few small components, filled with fixed
 * sample data. `Drawers` keeps the options of its sheets in a record and `Toasts` keeps its toasts
 * in an array; both turn an entry into a button that passes the entry to the `open` function of
 * their hook. The other components have no state here, so `Sheets` draws them directly, in several
 * variants. Handlers either close the sheet, open another one or do nothing.
 */
import { StyleSheet, View } from 'react-native';
import { type Toast, useToastProvider } from '../../src/app/toasts/ToastProvider';
import { verbatim } from '../../src/i18n/i18n';
import {
  BOTTOM_SHEET_ID,
  type BottomSheetOptions,
  ButtonText,
  COLORS,
  EmptySearch,
  GenericDrawer,
  GenericInfoDrawer,
  IconTag,
  Inputs,
  ListItem,
  ListItemSelectDrawer,
  ListPressableDrawer,
  LONG_VISIBLE_DURATION,
  PADDING,
  ScreenContainer,
  Separator,
  Text,
  useBottomSheet,
} from '../../src/ui';
import { Section } from './Section';
import { LONG_WORD, nothing, SENTENCE } from './samples';

/**
 * The icon's name doubles as the row's text, except for `share`, which gets the long sentence. The
 * menu thus has a short row, a long one and a disabled one.
 */
const ACTIONS = ['edit', 'share', 'delete'].map((iconName) => ({
  text: iconName === 'share' ? SENTENCE : iconName,
  iconName,
  onPress: nothing,
  disabled: iconName === 'delete',
  canMyRole: true,
}));

/**
 * Twelve copies of the sentence, joined by spaces into one paragraph without line breaks.
 */
const LONG_TEXT = Array.from({ length: 12 }, () => SENTENCE).join(' ');

/**
 * The ids run from '0' to '399'. The long sentence is at position 2, so it appears in the full
 * list and also in the short choice, which takes only positions 0 to 2.
 */
const CHOICES = Array.from({ length: 400 }, (_choice, position) => ({
  id: String(position),
  description: position === 2 ? SENTENCE : `Europa/Stadt ${position}`,
}));

/**
 * The sheets' options are built inside the component because their handlers need `open` and
 * `close` from the hook.
 */
const Drawers = () => {
  const { open, close } = useBottomSheet();

  // Three entries below share this element: the plain notice, the locked sheet and the notice that
  // a menu opens. A change here shows in all of them. Its button and its link both call `close`.
  const notice = (
    <GenericDrawer
      circleIcon={{ name: 'warning-icon' }}
      hasBadge
      title="Initialisierung wiederholen"
      description={SENTENCE}
      subDescription={SENTENCE}
      onButtonPress={close}
      onLinkPress={close}
    />
  );
  // Each key is both the label of a button and its React key, so a new entry needs no other change
  // to appear on the page. In 'Menu, then notice', the copied actions keep their text and their
  // disabled state, but their `onPress` opens the notice from within the menu's sheet.
  const drawers: Record<string, BottomSheetOptions> = {
    Notice: { content: notice, id: BOTTOM_SHEET_ID.GENERIC_CONFIRM },
    'Notice, titled': { content: <GenericDrawer description={SENTENCE} onButtonPress={close} />, title: SENTENCE },
    'Notice, long': { content: <GenericDrawer title={LONG_WORD} description={LONG_TEXT} onButtonPress={close} /> },
    Information: {
      content: (
        <GenericInfoDrawer
          title={LONG_WORD}
          description={SENTENCE}
          onCloseAction={close}
          buttonLinkText="Hilfe anfordern"
          onPressButtonLink={close}
        />
      ),
    },
    Locked: { content: notice, title: 'Automatisierung offline', locked: true },
    Menu: { content: <ListPressableDrawer data={ACTIONS} onBackPress={close} />, title: 'Installation' },
    'Menu, then notice': {
      content: (
        <ListPressableDrawer
          data={ACTIONS.map((action) => ({ ...action, onPress: () => open({ content: notice }) }))}
        />
      ),
    },
    'Full height, footer': {
      content: <Text customStyle={styles.text}>{SENTENCE}</Text>,
      title: 'Filter',
      keepMaxHeight: true,
      stickyFooter: (
        <ButtonText onPress={close} style={styles.footer}>
          Übernehmen
        </ButtonText>
      ),
    },
    'Choice, short': {
      title: 'Serie',
      content: <ListItemSelectDrawer dataSource={CHOICES.slice(0, 3)} initialValue={CHOICES[1]} button={{}} />,
    },
    'Choice, long': {
      title: 'Zeitzone',
      keepMaxHeight: true,
      content: <ListItemSelectDrawer dataSource={CHOICES} button={{}} onButtonPress={close} />,
    },
    Form: {
      content: (
        <ScreenContainer>
          <Text customStyle={styles.text}>{LONG_TEXT}</Text>
          <Inputs placeholder="Passwort" />
        </ScreenContainer>
      ),
      title: 'Passwort',
    },
  };

  // The buttons follow the order of the record. This holds for names like these; JavaScript would
  // move a key such as '1' to the front.
  return (
    <Section name="useBottomSheet">
      {Object.entries(drawers).map(([name, options]) => (
        <ButtonText key={name} variant="secondary" onPress={() => open(options)}>
          {name}
        </ButtonText>
      ))}
    </Section>
  );
};

/**
 * There is one toast for each type used, because `Toasts` takes the type as React key and as
 * label. A second toast of the same type would need another key. The entries differ in their
 * parts: a title alone, a longer duration, a subtitle, and a subtitle with a link.
 */
const TOASTS: Toast[] = [
  { type: 'info', title: verbatim('Hinweis') },
  { type: 'success', title: verbatim(LONG_WORD), customVisibleDuration: LONG_VISIBLE_DURATION },
  { type: 'warning', title: verbatim(LONG_WORD), subtitle: verbatim(SENTENCE) },
  {
    type: 'error',
    title: verbatim('Fehler'),
    subtitle: verbatim(SENTENCE),
    linkText: verbatim('Hilfe anfordern'),
    onLinkPress: nothing,
  },
];

/**
 * This `open` comes from the toast provider and takes a `Toast`, unlike the `open` in `Drawers`,
 * which takes the options of a sheet.
 */
const Toasts = () => {
  const { open } = useToastProvider();

  return (
    <Section name="AnimatedNotificationCard">
      {TOASTS.map((toast) => (
        <ButtonText key={toast.type} variant="secondary" onPress={() => open(toast)}>
          {`Toast: ${toast.type}`}
        </ButtonText>
      ))}
    </Section>
  );
};

/**
 * The list items combine their states: selected or not, with an icon or as a radio button. The
 * last one is selected and disabled at once and has no handler.
 */
export const Sheets = () => (
  <>
    <Drawers />
    <Toasts />
    <Section name="IconStatusTag">
      <View style={styles.row}>
        <IconTag status="error" size="statusSmall" />
        <IconTag status="warning" size="big" />
        <IconTag status="success" size="statusMedium" />
        <IconTag status="info" size="statusBig" />
        <IconTag status="maintenance" customIconColor="yellow-normal" />
        <IconTag customColor={COLORS.BLUETTE} size="small" />
      </View>
    </Section>
    <Section name="ListItem">
      <ListItem text="Ausgewählt" selected iconName="timer" onPress={nothing} />
      <Separator />
      <ListItem text={SENTENCE} iconName="timer" onPress={nothing} />
      <Separator margin={false} />
      <ListItem type="radio" text="Ausgewählt" selected onPress={nothing} />
      <ListItem type="radio" text={LONG_WORD} onPress={nothing} />
      <ListItem type="radio" text="Nicht verfügbar" selected disabled />
    </Section>
    <Section name="EmptySearch">
      <EmptySearch text={SENTENCE} />
    </Section>
  </>
);

/**
 * The components above can use these styles although they are declared later, since they read them
 * only when they render, after the whole module has run.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: PADDING.SMALL },
  text: { margin: PADDING.DEFAULT },
  footer: { marginHorizontal: PADDING.DEFAULT },
});

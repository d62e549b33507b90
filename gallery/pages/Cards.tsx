/*
 * Shows the card components section by section, with German sample texts next to the shared
 * LONG_WORD and SENTENCE. The sample data is built once while the module loads, and the page holds
 * no state: presses go to the imported nothing. A small Redux store serves TaskInProgressCard
 * alone.
 */
import { configureStore } from '@reduxjs/toolkit';
import { StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import { TaskInProgressCard } from '../../src/features/installations/tasks/TaskInProgressCard';
import {
  ActionCard,
  COLORS,
  Grid,
  InfoQiroCard,
  ItemCard,
  NotificationCard,
  type NotificationCardProps,
  Text,
  VirtualAutomationItemCard,
} from '../../src/ui';
import { Section } from './Section';
import { LONG_WORD, nothing, SENTENCE } from './samples';

/**
 * The reducer ignores its arguments and returns the same data for any action, so a dispatch cannot
 * change what the card reads. The single task state has id 2, the number the page passes to
 * TaskInProgressCard as status, so change both together.
 */
const store = configureStore({
  reducer: () => ({ installations: { taskStates: [{ id: 2, name: 'RUNNING', description: 'In Ausführung' }] } }),
});

/**
 * NOTICES reads styles.stacked while the module loads, so this constant has to stand above it;
 * further down, the access would throw before the page could render.
 */
const styles = StyleSheet.create({
  stacked: { flexDirection: 'column' },
  light: { backgroundColor: COLORS.BG_GREY },
});

/**
 * Titles double as React keys in the page, so they must differ from one another. Entries are
 * spread onto NotificationCard unchanged, so a new variant needs no change in the JSX.
 */
const NOTICES: NotificationCardProps[] = [
  { title: 'Hinweis', subtitle: SENTENCE },
  { type: 'success', title: 'Gespeichert' },
  { type: 'warning', title: LONG_WORD, subtitle: SENTENCE, linkText: 'Hilfe anfordern', onLinkPress: nothing },
  { type: 'error', title: 'Fehler', subtitle: SENTENCE, withClose: true, linkText: 'Erneut', secondLinkText: 'Hilfe' },
  { type: 'support-open', title: 'Anfrage offen', touchabledDisabled: false, onCardPress: nothing, loader: true },
  { type: 'support-closed', title: 'Anfrage geschlossen', subtitle: SENTENCE, containerStyle: styles.stacked },
];

/**
 * In the Grid the icon name is also the caption, with one exception: 'timer' is captioned timer,
 * while 'encripted' gets SENTENCE, which puts a different text between two short captions.
 */
export const Cards = () => (
  <>
    <Section name="NotificationCard">
      {NOTICES.map((notice) => (
        <NotificationCard key={notice.title} {...notice} />
      ))}
    </Section>
    <Section name="ItemCard">
      <ItemCard>
        <Text>Nur Text</Text>
      </ItemCard>
      <ItemCard leftIcon="settings" rightIcon="forward" iconColor="black" onPress={nothing}>
        <Text>{SENTENCE}</Text>
      </ItemCard>
      <ItemCard leftIcon="timer" rightIcon="delete" iconColor="black" hasCircle isDraggable onPress={nothing}>
        <Text>{LONG_WORD}</Text>
      </ItemCard>
      <ItemCard leftIcon="timer" rightIcon="delete" hasCircle isDraggable>
        <Text>{LONG_WORD}</Text>
      </ItemCard>
      <ItemCard leftIcon="lock" disabled onPress={nothing}>
        <Text>Nicht verfügbar</Text>
      </ItemCard>
    </Section>
    <Section name="TaskInProgressCard">
      <Provider store={store}>
        <TaskInProgressCard status={2} onPress={nothing} />
      </Provider>
    </Section>
    <Section name="VirtualAutomationItemCard">
      <VirtualAutomationItemCard
        type="input"
        icon="download"
        title="AUTOMATION_DETAILS.ACTION_INPUT"
        description="AUTOMATION_DETAILS.ACTION_INPUT_DESCRIPTION"
        onVirtualElementPress={nothing}
      />
    </Section>
    <Section name="InfoQiroCard">
      <InfoQiroCard title="Schulungen" subtitle={SENTENCE} link="Mehr erfahren" onCardPress={nothing} />
      <InfoQiroCard title={LONG_WORD} subtitle={SENTENCE} hasButton={false} backgroundIcon="customer-support" />
      <InfoQiroCard title="Code" subtitle={SENTENCE} isDarkTheme={false} link="Mehr erfahren" style={styles.light} />
    </Section>
    <Section name="Grid">
      <Grid
        dataSource={['settings', 'encripted', 'timer']}
        renderItem={(icon) => (
          <ActionCard iconName={icon} text={icon === 'encripted' ? SENTENCE : icon} onCardPress={nothing} />
        )}
      />
    </Section>
  </>
);

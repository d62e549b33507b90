/*
 * Lists installations as cards of which one can be selected, and reports the selected one when the
 * button is pressed. Installations are reduced to entries with a text identifier for the list, and
 * the chosen entry is matched back to its full record at the end. Requests passed as tickets add a
 * state to a card and may disable it. Pressing a card only changes the local selection; the caller
 * hears nothing until the button is used.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { Installation } from '../../../domain/records/installations';
import type { Ticket } from '../../../domain/records/tickets';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  EmptySearch,
  ListItemSelectDrawer,
  MARGIN,
  PADDING,
  type SelectOption,
  Separator,
} from '../../../ui';
import { SelectableInstallationCard } from './SelectableInstallationCard';

interface ListInstallationsCardProps extends ViewProps {
  installations: Installation[];
  tickets?: Pick<Ticket, 'siteId' | 'seen' | 'flagClosed'>[];
  buttonText?: string;
  /** Without it there is no button. */
  onPress?: (chosen?: Installation) => void;
}

/** Lets the user pick a connected installation. One with an open support request cannot be picked. */
export const ListInstallationsCard = ({
  installations,
  tickets = [],
  buttonText,
  onPress,
  style,
  ...others
}: ListInstallationsCardProps) => {
  const { t } = useTranslation();
  // Holds a single entry, so choosing another replaces it. The button works without a choice too,
  // and onPress then receives undefined.
  const [chosen, setChosen] = useState<SelectOption>();
  // The identifier becomes text here, so each later comparison with a number has to convert that
  // number first.
  const entries = installations
    .filter(({ isLocal }) => !isLocal)
    .map(({ id, name }) => ({ id: String(id), description: name ?? '' }));

  // Gives undefined, "open" or "close". For entry "1", an unseen ticket with siteId 1 gives
  // "open", and the same ticket with flagClosed gives "close".
  const stateOf = ({ id }: SelectOption) => {
    // The first unseen ticket of the installation decides; further ones are not looked at.
    const ticket = tickets.find(({ siteId, seen }) => String(siteId) === id && !seen);
    return ticket && (ticket.flagClosed ? 'close' : 'open');
  };

  return (
    <View {...others} style={[styles.card, style]}>
      {entries.length ? (
        <ListItemSelectDrawer
          dataSource={entries}
          customRenderItem={({ item }) => (
            <View style={styles.row}>
              <SelectableInstallationCard
                installation={item}
                selected={item.id === chosen?.id}
                disabled={stateOf(item) === 'open'}
                hasState={stateOf(item)}
                onPress={setChosen}
              />
              <Separator />
            </View>
          )}
        />
      ) : (
        <EmptySearch text={t('INSTALLATIONS.EMPTY_STATE_TITLE')} />
      )}
      {onPress && (
        <ButtonText
          onPress={() => onPress(installations.find(({ id }) => String(id) === chosen?.id))}
          style={styles.button}
        >
          {buttonText ?? t('GLOBAL.CHOOSE')}
        </ButtonText>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { flexGrow: 1, flexShrink: 1 },
  row: { marginHorizontal: PADDING.DEFAULT },
  button: { marginTop: MARGIN.SMALL, marginHorizontal: MARGIN.DEFAULT },
});

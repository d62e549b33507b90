/*
 * Picks the row for one installation in a technician's list: a ticket row with its switch locked
 * on when there is a ticket, otherwise an installation row that can be pressed.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { Installation } from '../../../domain/records/installations';
import { InstallationPressable } from '../InstallationPressable';
import { SupporRequestPressable } from '../requests/SupporRequestPressable';
import type { AssociationRow } from './associationRows';

interface ItemProps extends AssociationRow {
  onPressInstallation: (installation: Installation) => void;
}

/**
 * `memo` compares the props shallowly, so it saves a render only if the parent keeps
 * `onPressInstallation` and the row's values identical. A ticket takes precedence over the
 * association, and an installation that belongs to another technician is shown disabled.
 */
export const ItemInstallationTechnicianAssociation = memo(
  ({ installation, ticket, onPressInstallation, ...association }: ItemProps) =>
    ticket ? (
      <SupporRequestPressable item={ticket} isToggle toggleValue disabled toggleDisabled />
    ) : (
      <InstallationPressable
        {...association}
        item={installation}
        isToggle
        disabled={association.isAssociatedToAnotherTechnician}
        onPress={onPressInstallation}
        style={styles.row}
      />
    ),
);
ItemInstallationTechnicianAssociation.displayName = 'ItemInstallationTechnicianAssociation';

const styles = StyleSheet.create({ row: { paddingVertical: 12 } });

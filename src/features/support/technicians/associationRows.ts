import { fullNameOf } from '../../../domain/people';
import type { Installation } from '../../../domain/records/installations';
import type { Technician } from '../../../domain/records/people';
import type { Ticket } from '../../../domain/records/tickets';

/** One of an owner's installations, and whether it is associated with a technician. */
export type AssociationRow = {
  installation: Installation;
  toggleValue: boolean;
  /** A support request to this technician that is not seen yet, closed or not. It locks the association. */
  ticket?: Ticket;
  isAssociatedToAnotherTechnician: boolean;
  /** The name of the other technician */
  technicianData: string;
};

type Held = { userId?: number; installations: Installation[]; tickets: Ticket[]; technicians?: Technician[] };

// Sorts installations of the same name: this technician's, then those without one, then another technician's.
const rankOf = ({ toggleValue, isAssociatedToAnotherTechnician }: AssociationRow) =>
  Number(isAssociatedToAnotherTechnician) - Number(toggleValue);

/** The owner's installations in the cloud, sorted by name. */
export const associationRows = (technicianId: number, { userId, installations, tickets, technicians }: Held) => {
  const pendingRequests = tickets.filter((ticket) => ticket.technicianId === technicianId && !ticket.seen);

  return installations
    .filter((installation) => installation.userId === userId && !installation.isLocal)
    .map((installation): AssociationRow => {
      const inCharge = installation.technicianId ?? undefined;
      return {
        installation,
        toggleValue: inCharge === technicianId,
        ticket: pendingRequests.find(({ siteId }) => siteId === installation.id),
        isAssociatedToAnotherTechnician: inCharge !== undefined && inCharge !== technicianId,
        technicianData: fullNameOf(technicians?.find(({ id }) => id === inCharge)),
      };
    })
    .sort((one, other) => one.installation.name.localeCompare(other.installation.name) || rankOf(one) - rankOf(other));
};

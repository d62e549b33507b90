/*
 * Feeds `associationRows` one mixed set of installations and tickets, and checks filter, order and
 * flags of the rows in a single comparison.
 */
import type { Installation } from '../../../domain/records/installations';
import { associationRows } from './associationRows';

const [OWNER, TINA, MARCO, STRANGER] = [2, 1, 3, 9];

/**
 * The cast allows records with just the fields that matter here. By default an installation
 * belongs to the owner and has no technician.
 */
const site = (id: number, name: string, more: Partial<Installation> = {}) =>
  ({ id, name, userId: OWNER, technicianId: null, ...more }) as Installation;

test("a technician's page lists the owner's cloud installations by name, with their association and request", () => {
  // Shed is local and Shared has another owner, so both drop out. The three Villas come in as 1,
  // 2, 3 and leave as 3, 2, 1: Tina's ranks -1, the free one 0 and Marco's 1.
  const rows = associationRows(TINA, {
    userId: OWNER,
    technicians: [{ id: MARCO, firstName: 'Marco', lastName: 'Rossi' }],
    installations: [
      site(1, 'Villa', { technicianId: MARCO }),
      site(2, 'Villa'),
      site(3, 'Villa', { technicianId: TINA }),
      site(4, 'Bakery', { technicianId: STRANGER }),
      site(5, 'attic', { technicianId: TINA }),
      site(6, 'Shed', { isLocal: true }),
      site(7, 'Shared', { userId: STRANGER }),
    ],
    tickets: [
      { id: 11, siteId: 5, technicianId: TINA, flagClosed: true },
      { id: 12, siteId: 3, technicianId: TINA, flagClosed: true, seen: true },
      { id: 13, siteId: 1, technicianId: MARCO },
    ],
  });

  // `attic` precedes `Bakery` because `localeCompare` does not put capitals first. Ticket 11
  // counts although it is closed, and 12 does not because it was seen. Technician 9 is not in the
  // list, hence the empty name.
  expect(rows).toMatchObject([
    { installation: { id: 5 }, ticket: { id: 11 } },
    { installation: { id: 4 }, isAssociatedToAnotherTechnician: true, technicianData: '' },
    { installation: { id: 3 }, ticket: undefined, toggleValue: true, isAssociatedToAnotherTechnician: false },
    { installation: { id: 2 }, toggleValue: false, isAssociatedToAnotherTechnician: false },
    {
      installation: { id: 1 },
      ticket: undefined,
      isAssociatedToAnotherTechnician: true,
      technicianData: 'Marco Rossi',
    },
  ]);
});

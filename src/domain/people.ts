/*
 * Tells a user's role, finds customers in a list that may still be undefined, and builds display
 * names.
 */
import { BVQDefines } from '../platform/boardServices';
import type { Customer, UserInfo } from './records/people';

export const { UserRole } = BVQDefines;

/** Only the first role counts. */
export const isTechnician = (user?: Pick<UserInfo, 'roles'>) => user?.roles?.[0]?.id === UserRole.TECHNICIAN;

export const findCustomer = (customers: Customer[] | undefined, email: string) =>
  customers?.find((customer) => customer.email === email);

export const findCustomerById = (customers: Customer[] | undefined, id: number) =>
  customers?.find((customer) => customer.id === id);

/**
 * An absent or empty part leaves no stray space: `lastName` 'Rossi' alone gives 'Rossi', and no
 * argument gives ''.
 */
export const fullNameOf = ({ firstName, lastName }: { firstName?: string; lastName?: string } = {}) =>
  [firstName, lastName].filter(Boolean).join(' ');

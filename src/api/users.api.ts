/*
 * Reads and changes people: the signed-in user, customers, technicians and the users of a gateway.
 * Each call passes the client's request and a transformer to answeredBody. The transformers pick
 * fields by name, so a field that is not listed, such as a password, does not reach the caller.
 * They differ in how they take missing data: some give an empty record or undefined, others throw.
 */
import { withNullTexts } from '../domain/readable';
import type {
  Customer,
  FinalUser,
  Headquarter,
  IdAndDescription,
  Technician,
  UserInfo,
} from '../domain/records/people';
import { type ApiClient, answeredBody, type Envelope } from './answers';
import { type FullEnvelope, fieldsOf, transformerGeneric, type Wire } from './devices/generic.transformers';
import { QIRO_USERS_API } from './paths';

type WireIdAndDescription = Wire<IdAndDescription>;

/**
 * Replaces the two nested lists by lists in the cloud's spelling. Both are optional, so readers of
 * this type need `?.` before they map them.
 */
type WithRoles<Person> = Omit<Wire<Person>, 'RegistrationFlags' | 'Roles'> & {
  RegistrationFlags?: WireIdAndDescription[];
  Roles?: WireIdAndDescription[];
};

type WireUser = WithRoles<FinalUser>;

/**
 * Makes the id and both lists required again, which is why transformUserData maps them without a
 * check of their own.
 */
type WireLoggedInUser = WireUser & {
  Id: number;
  RegistrationFlags: WireIdAndDescription[];
  Roles: WireIdAndDescription[];
};

/** `userTerms` is the only field that the cloud writes with a small initial. */
type WireCustomer = Omit<WithRoles<Customer>, 'UserTerms'> & {
  userTerms?: { Id: number; Description: string; Value: string }[];
};

type UserProfileRequest = {
  Phone?: string;
  Language?: string;
  FirstName?: string;
  LastName?: string;
  CountryName?: string;
  CompanyName?: string;
  /**
   * Has the type of the terms that getUserData returns, whose entries keep their capitals, so
   * terms that were read can be sent back as they are.
   */
  UserTerms?: UserInfo['userTerms'];
  /** Null removes the date */
  BirthDate: string | null;
  /** Only for a new password */
  Password?: string;
};

const readIdAndDescription = ({ Id, Description }: WireIdAndDescription): IdAndDescription => ({
  id: Id,
  description: Description,
});

/**
 * Holds what the signed-in user and the users of a gateway have in common. Id is left to the
 * callers, because it is read differently for each. UserTerms gets a small initial, but its
 * entries are not converted. Without a user the result has no values.
 */
const readPerson = (user?: WireUser) =>
  fieldsOf(
    user,
    'Username',
    'Email',
    'FirstName',
    'LastName',
    'Phone',
    'Language',
    'CountryName',
    'CompanyName',
    'BirthDate',
    'HeadQuarterId',
    'TechnicianCode',
    'UserTerms',
    'CreatedAt',
    'UpdatedAt',
  );

/**
 * When Data is missing, data is still an object, with undefined fields. When Data is there but
 * lacks RegistrationFlags or Roles, the mapping throws. The error code of the envelope is not
 * passed on, so success is the only sign of a refusal.
 */
const transformUserData = ({ Success, Data }: Envelope<WireLoggedInUser>) => ({
  success: Success,
  data: {
    ...fieldsOf(Data, 'Id'),
    ...readPerson(Data),
    registrationFlags: Data?.RegistrationFlags.map(readIdAndDescription),
    roles: Data?.Roles.map(readIdAndDescription),
  } satisfies UserInfo,
});

/**
 * Data must be a list, otherwise this throws. Roles may be missing for one entry, as for a pending
 * invitation, and then stay undefined.
 */
const transformFinalUsersData = (body: FullEnvelope<WireUser[]>) => ({
  ...transformerGeneric(body),
  data: body.Data.map(
    (user): FinalUser => ({
      id: user.Id,
      ...readPerson(user),
      registrationFlags: user.RegistrationFlags?.map(readIdAndDescription),
      roles: user.Roles?.map(readIdAndDescription),
    }),
  ),
});

/**
 * A missing list stays undefined here instead of throwing. The terms are converted entry by entry,
 * so { Id: 1, Value: 'accepted' } becomes { id: 1, value: 'accepted' }, unlike the terms in
 * readPerson.
 */
const transformCustomersData = ({ Success, Data }: Envelope<WireCustomer[]>) => ({
  success: Success,
  data: Data?.map(
    (customer): Customer => ({
      ...fieldsOf(
        customer,
        'Id',
        'Email',
        'Phone',
        'Language',
        'Username',
        'FirstName',
        'LastName',
        'BirthDate',
        'Adult',
        'CountryName',
        'CompanyName',
        'UpdatedAt',
        'CreatedAt',
      ),
      roles: customer.Roles?.map(readIdAndDescription),
      registrationFlags: customer.RegistrationFlags?.map(readIdAndDescription),
      userTerms: customer.userTerms?.map((term) => fieldsOf(term, 'Id', 'Description', 'Value')),
    }),
  ),
});

/**
 * Accepts undefined, so a search answer without Data gives a technician without values instead of
 * an error.
 */
const readTechnician = (technician?: Wire<Technician>): Technician =>
  fieldsOf(
    technician,
    'Id',
    'Email',
    'Phone',
    'Language',
    'Username',
    'FirstName',
    'LastName',
    'BirthDate',
    'CountryName',
    'CompanyName',
    'HeadQuarterId',
    'TechnicianCode',
    'UpdatedAt',
    'CreatedAt',
    'BetaFe',
  );

/**
 * The technician must come after the spread to replace the generic data.
 */
const transformerSearchTechnicianByCode = (body: Envelope<Wire<Technician>>) => ({
  ...transformerGeneric(body),
  data: readTechnician(body.Data),
});

/**
 * Unlike the search, the list throws when Data is missing.
 */
const transformerGetTechnicianList = (body: FullEnvelope<Wire<Technician>[]>) => ({
  ...transformerGeneric(body),
  data: body.Data.map(readTechnician),
});

export const createUserApi = ({ client }: ApiClient) => ({
  getUserData: (username: string) => answeredBody(client.get(QIRO_USERS_API.GET_USER(username)), transformUserData),

  getHeadquarters: () =>
    answeredBody(client.get<Envelope<Headquarter[]>>(QIRO_USERS_API.GET_ALL_HEADQUARTERS), (envelope) => envelope),

  getCostumers: () => answeredBody(client.get(QIRO_USERS_API.GET_CUSTOMERS), transformCustomersData),

  // The code is part of the path, as it is for assigning; unassigning takes the numeric id from
  // the technician's record instead.
  searchTechnicianByCode: (code: string) =>
    answeredBody(client.get(QIRO_USERS_API.SEARCH_TECHNICIA_BY_CODE(code)), transformerSearchTechnicianByCode),

  fetchTechnicianList: () => answeredBody(client.get(QIRO_USERS_API.GET_TECHNICIAN_LIST), transformerGetTechnicianList),

  assignTechnicianToUser: (code: string) =>
    answeredBody(client.post<Envelope>(QIRO_USERS_API.ASSIGN_TECHNICIAN_TO_USER(code)), (envelope) => envelope),

  unassignTechnicianToUser: (technicianId: number) =>
    answeredBody(
      client.post<Envelope>(QIRO_USERS_API.UNASSIGN_TECHNICIAN_TO_USER(technicianId)),
      (envelope) => envelope,
    ),

  getFinalUsers: (deviceId: number) =>
    answeredBody(client.get(QIRO_USERS_API.FINAL_USERS_LIST(deviceId)), transformFinalUsersData),

  // The profile goes through withNullTexts before it is sent, so its texts may differ from what
  // the caller passed.
  editUserProfile: ({ userId, profileData }: { userId: number; profileData: UserProfileRequest }) =>
    answeredBody(client.put(QIRO_USERS_API.EDIT_USER_PROFILE(userId), withNullTexts(profileData)), transformerGeneric),
});

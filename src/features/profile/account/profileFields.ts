/*
 * Turns a profile draft into an ordered list of field descriptions, for showing the profile or for
 * editing it. Nothing is stored here: the values come from the draft, and the editable text fields
 * report each change through the caller's edit function. A change therefore becomes visible when
 * the caller builds a new draft and asks for the list again. Two flags on each entry tell which of
 * the two screens it is meant for.
 */
import { BIRTH_DATE_MASK, formatTypedBirthDate } from '../../../account/birthDate';
import { fullNameOf } from '../../../domain/people';
import { testPhoneNumber } from '../../../domain/validation';
import type { Translate } from '../../../i18n/i18n';
import { type InputsProps, InputTypes } from '../../../ui';
import type { ProfileDraft, ProfileEdits } from './profileDraft';

/** One field of the profile, for the screen that shows the profile and the form that edits it. */
export interface UserProfileField
  extends Pick<
    InputsProps,
    | 'type'
    | 'setValue'
    | 'isMandatory'
    | 'autoCapitalize'
    | 'secondaryPlaceholder'
    | 'maxLength'
    | 'showSupportingText'
    | 'supportingText'
    | 'iconRight'
    | 'iconRightColor'
  > {
  /**
   * Also the key by which technician fields are filtered out, so a changed id must be changed in
   * FOR_TECHNICIANS too.
   */
  id: string;
  label: string;
  value: string;
  iconName: string;
  copyEnable: boolean;
  bottomBorder: boolean;
  /**
   * Says nothing about setValue: the nation and language entries are not readonly, yet they are
   * SELECT fields without a setValue.
   */
  readonly: boolean;
  /**
   * Together with the next flag this splits the name: the details page shows the full name as one
   * entry, the edit page shows first and last name as two.
   */
  showOnEditUserProfilePage: boolean;
  showOnUserProfileDetailsPage: boolean;
}

/**
 * The defaults come before the spread so that an entry can override them. The value comes after
 * it, because a key that is present but undefined would otherwise win: a nation that is not
 * selected yet arrives as undefined and becomes an empty text.
 */
const field = (known: Pick<UserProfileField, 'id' | 'label'> & Partial<UserProfileField>): UserProfileField => ({
  iconName: 'profile',
  copyEnable: false,
  bottomBorder: true,
  readonly: false,
  showOnEditUserProfilePage: true,
  showOnUserProfileDetailsPage: true,
  ...known,
  value: known.value ?? '',
});

const FOR_TECHNICIANS = ['technician_code', 'company'];

interface FieldSources {
  draft: ProfileDraft;
  /**
   * Receives only the key that changed, so it has to merge it into the earlier edits and not
   * replace them.
   */
  edit: (edits: ProfileEdits) => void;
  isTechnician: boolean;
  /** The names of the selected nation and language */
  nation?: string;
  language?: string;
}

export const profileFields = (t: Translate, { draft, edit, isTechnician, nation, language }: FieldSources) => {
  // The record has the edits applied, but in the form in which they are saved. The birth date and
  // the company are therefore read from the draft's own texts below: the record holds the company
  // trimmed, so the space typed after "North" on the way to "North Side" would vanish at once.
  const user = draft.userInfoTemp;

  // The filter at the end keeps this order. A technician gets all ten entries, any other user
  // eight, without technician_code and company.
  return [
    field({
      id: 'technician_code',
      label: t('USER_PROFILE_DETAILS.TECHNICIAN_CODE'),
      value: user.technicianCode,
      readonly: true,
      copyEnable: true,
      iconRight: 'profile',
      iconRightColor: 'light-gray',
    }),
    field({
      id: 'firstname_lastname',
      label: t('USER_PROFILE_DETAILS.FIRSTNAME_LASTNAME'),
      value: fullNameOf(user),
      readonly: true,
      showOnEditUserProfilePage: false,
    }),
    field({
      id: 'firstname',
      label: t('SIGNUP.ANAGRAPHIC_DATA.NAME_PLACEHOLDER'),
      value: user.firstName,
      setValue: (firstName) => edit({ firstName }),
      autoCapitalize: 'words',
      isMandatory: true,
      showOnUserProfileDetailsPage: false,
    }),
    field({
      id: 'lastname',
      label: t('SIGNUP.ANAGRAPHIC_DATA.SURNAME_PLACEHOLDER'),
      value: user.lastName,
      setValue: (lastName) => edit({ lastName }),
      autoCapitalize: 'words',
      isMandatory: true,
      showOnUserProfileDetailsPage: false,
    }),
    field({
      id: 'email',
      label: t('SIGNUP.CREATE_ACCOUNT.PLACEHOLDER_MAIL'),
      value: user.email,
      iconName: 'email',
      readonly: true,
      copyEnable: true,
    }),
    field({
      id: 'birthdate',
      label: t('SIGNUP.ANAGRAPHIC_DATA.BITHDATE_PLACEHOLDER'),
      value: draft.birthDateText,
      // The draft expects dd/MM/yyyy, which is ten characters long, so the typed text is formatted
      // before it becomes an edit. Text that isBirthDate refuses stays visible with the supporting
      // text under it, while an empty date counts as valid.
      setValue: (typed) => edit({ birthDate: formatTypedBirthDate(typed) }),
      iconName: 'date',
      type: InputTypes.DATE,
      secondaryPlaceholder: BIRTH_DATE_MASK,
      maxLength: 10,
      supportingText: t('SIGNUP.ANAGRAPHIC_DATA.BIRTHDATE_NOT_VALID'),
      showSupportingText: !draft.isBirthDateValid,
    }),
    field({
      id: 'phone_number',
      label: t('SIGNUP.CREATE_ACCOUNT.PLACEHOLDER_TELEPHONE'),
      value: user.phone,
      setValue: (phone) => edit({ phone }),
      iconName: 'phone',
      type: InputTypes.PHONE_NUMBER,
      supportingText: t('EDIT_USER_PROFILE.PHONE_NUMBER_NOT_VALID'),
      showSupportingText: !!user.phone && !testPhoneNumber(user.phone),
    }),
    field({
      id: 'company',
      label: t('SIGNUP.COMPANY_NAME.PLACEHOLDER'),
      value: draft.companyText,
      setValue: (companyName) => edit({ companyName }),
      iconName: 'business-center',
    }),
    field({
      id: 'nation',
      label: t('SIGNUP.ANAGRAPHIC_DATA.NATION_PLACEHOLDER'),
      value: nation,
      iconName: 'language',
      type: InputTypes.SELECT,
    }),
    field({
      id: 'language',
      label: t('SIGNUP.ANAGRAPHIC_DATA.LANGUAGE'),
      value: language,
      iconName: 'language',
      type: InputTypes.SELECT,
      bottomBorder: false,
    }),
  ].filter(({ id }) => isTechnician || !FOR_TECHNICIANS.includes(id));
};

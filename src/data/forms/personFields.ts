import { isPhoneNumberEmptyOrValid } from '../texts/phoneNumbers';
import { isEmailFilledAndValid, isStringFilled } from './validation';

/** Somebody who is invited or announced, as a form takes them down. */
export const emptyPersonForm = { name: '', surname: '', email: '', phoneNumber: '' };

export type PersonFormValues = typeof emptyPersonForm;

/** In the order in which the focus looks for a field that is not valid. */
export const personChecks = {
  name: isStringFilled,
  email: isEmailFilledAndValid,
  phoneNumber: isPhoneNumberEmptyOrValid,
};

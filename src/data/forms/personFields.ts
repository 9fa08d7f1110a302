import { isPhoneNumberEmptyOrValid } from '../texts/phoneNumbers';
import { isEmailFilledAndValid, isStringFilled } from './validation';

/** Form values for a person to invite, or a visitor. */
export const emptyPersonForm = { name: '', surname: '', email: '', phoneNumber: '' };

export type PersonFormValues = typeof emptyPersonForm;

/** Checks in the order of the fields, so that the first invalid field gets the focus. */
export const personValidators = {
  name: isStringFilled,
  email: isEmailFilledAndValid,
  phoneNumber: isPhoneNumberEmptyOrValid,
};

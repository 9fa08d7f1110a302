import type { PersonFormValues } from '@/data/forms/personFields';

/** Somebody from a form, as the records of visitors name them. */
export const getVisitorFields = ({ email, name, phoneNumber, surname }: PersonFormValues) => ({
  visitorEmail: email,
  visitorName: name,
  visitorPhoneNumber: phoneNumber,
  visitorSurname: surname,
});

import type { PersonFormValues } from '@/data/forms/personFields';

/** Converts the values of a person form to the fields of visitor records. */
export const getVisitorFields = ({ email, name, phoneNumber, surname }: PersonFormValues) => ({
  visitorEmail: email,
  visitorName: name,
  visitorPhoneNumber: phoneNumber,
  visitorSurname: surname,
});

import type { PersonValues } from '@/data/helpers/personFields';

/** Somebody from a form, as the records of visitors name them. */
export const getVisitorFields = ({ email, name, phoneNumber, surname }: PersonValues) => ({
  visitorEmail: email,
  visitorName: name,
  visitorPhoneNumber: phoneNumber,
  visitorSurname: surname,
});

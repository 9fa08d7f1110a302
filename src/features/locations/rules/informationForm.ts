import { isPhoneNumberEmptyOrValid } from '@/data/helpers/phoneNumbers';
import { isEmailEmptyOrValid, isStringFilled } from '@/data/helpers/validation';
import type { Organization } from '@/data/records/organization';

/** What a location tells everybody about itself, as its form holds it. */
export const getInformationValues = (organization: Organization) => ({
  title: organization.title ?? '',
  address: organization.address ?? '',
  description: organization.description ?? '',
  phoneNumber: organization.phoneNumber ?? '',
  email: organization.email ?? '',
  link: organization.link ?? '',
  wifiSSID: organization.wifiSSID ?? '',
  wifiPassword: organization.wifiPassword ?? '',
  policyDetails: organization.policyDetails ?? '',
});

/**
 * The record as it is saved. Not everybody gets to read all of it: a text that it lacks, and that nobody typed, is left
 * as the server has it.
 */
export function getInformationToSave(
  organization: Organization,
  values: ReturnType<typeof getInformationValues>,
): Organization {
  const changes = Object.entries(values).filter(
    ([name, text]) => text !== '' || organization[name as keyof typeof values] !== undefined,
  );
  return { ...organization, ...Object.fromEntries(changes) };
}

export const informationChecks = {
  phoneNumber: isPhoneNumberEmptyOrValid,
  email: isEmailEmptyOrValid,
  title: isStringFilled,
};

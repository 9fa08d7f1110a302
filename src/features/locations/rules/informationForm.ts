import { isEmailEmptyOrValid, isStringFilled } from '@/data/forms/validation';
import type { Organization } from '@/data/records/organization';
import { isPhoneNumberEmptyOrValid } from '@/data/texts/phoneNumbers';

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

export const informationValidators = {
  phoneNumber: isPhoneNumberEmptyOrValid,
  email: isEmailEmptyOrValid,
  title: isStringFilled,
};

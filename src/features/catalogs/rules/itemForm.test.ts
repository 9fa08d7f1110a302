import type { Benefit } from '@/data/records/benefit';
import type { Organization } from '@/data/records/organization';
import { benefitCatalog } from '@/features/benefits/benefitCatalog';
import { getItemToSave, getItemValues } from './itemForm';

const organization = { id: 'pier' } as Organization;
const benefit = {
  id: 'gym',
  organizationRef: 'pier',
  benefitCategoryRef: 'sport',
  title: 'Gym',
  visibilityType: 'members',
  applicationType: 'APPLICATION_TYPE_BY_EMAIL',
  confirmationEmailEnabled: true,
  templateEmail: 'QUAY-30',
} satisfies Benefit;

test('lets members apply for a new benefit by default, without a confirmation email', () => {
  const values = { ...getItemValues(benefitCatalog, undefined, 'sport'), title: ' Gym ', templateEmail: 'not sent' };
  expect(getItemToSave(benefitCatalog, values, { organization, photoKey: undefined })).toEqual({
    organizationRef: 'pier',
    benefitCategoryRef: 'sport',
    title: ' Gym ',
    description: '',
    isFeatured: false,
    applicationType: 'APPLICATION_TYPE_BY_EMAIL',
    confirmationEmailEnabled: false,
    templateEmail: null,
    visibilityType: 'public',
    imageKey: undefined,
  });
});

test('keeps the stored text of the confirmation email when applications are turned off', () => {
  const values = { ...getItemValues(benefitCatalog, benefit), isApplicable: false, templateEmail: 'typed in vain' };
  const saved = getItemToSave(benefitCatalog, values, { organization, item: benefit, photoKey: null });
  expect(saved).toEqual({
    ...benefit,
    description: '',
    isFeatured: false,
    applicationType: 'APPLICATION_TYPE_NONE',
    imageKey: null,
  });
});

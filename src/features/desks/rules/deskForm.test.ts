import type { Desk } from '@/data/records/desk';
import type { Organization } from '@/data/records/organization';
import { type DeskValues, getDeskToSave, getDeskValidators, getDeskValues, getValuesForType } from './deskForm';

const organization = { id: 'o1', creditsEnabled: true, dayPassesEnabled: true, currencyCode: 'EUR' } as Organization;
const desk = {
  id: 'd1',
  organizationRef: 'o1',
  title: 'Window',
  type: 'hotDesk',
  seats: 4,
  imageKey: 'old',
  isMoneyEnabled: true,
  moneyPrice: 20,
  kisiGroupRef: 7,
} as Desk;

const save = (changes: Partial<DeskValues>, edited?: Desk, photoKey: string | null | undefined = edited?.imageKey) =>
  getDeskToSave({ ...getDeskValues(organization, edited), ...changes }, photoKey, { organization, desk: edited });

test('saves a new desk with all payment methods enabled, and an office with none', () => {
  expect(save({ title: 'New', priceMoney: '12.5', seats: ' 12 ' })).toMatchObject({
    organizationRef: 'o1',
    type: 'hotDesk',
    seats: 12,
    isCreditsEnabled: true,
    creditsPrice: 1,
    moneyPrice: 12.5,
    isDayPassesEnabled: true,
    visibilityType: 'public',
  });
  const office = getValuesForType('office', getDeskValues(organization));
  const saved = { isCreditsEnabled: false, isMoneyEnabled: false, creditsPrice: 0, moneyPrice: 0 };
  expect(save(office)).toMatchObject(saved);
  // The prices stay disabled if the type is changed back.
  expect(save({ ...office, type: 'dedicatedDesk' })).toMatchObject(saved);
});

test("saving a desk keeps stored values that the form doesn't show, and removes a deleted photo", () => {
  expect(save({ isMoneyEnabled: false }, desk)).toMatchObject({
    id: 'd1',
    imageKey: 'old',
    isMoneyEnabled: false,
    moneyPrice: 20,
    kisiGroupRef: 7,
  });
  expect(save({}, desk, null).imageKey).toBeNull();
});

test('accepts a whole number of seats from 1 to 999', () => {
  const isValid = getDeskValidators(organization).seats;
  expect(['1', '999'].filter((seats) => !isValid(seats))).toEqual([]);
  expect(['0', '1000', '2.5', ''].filter(isValid)).toEqual([]);
});

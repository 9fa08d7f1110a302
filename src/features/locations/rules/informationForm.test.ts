import type { Organization } from '@/data/records/organization';
import { getInformationToSave, getInformationValues } from './informationForm';

test('what the editor could not read stays as it is, and what they emptied goes', () => {
  const read = { id: 'pier', title: 'Pier', link: 'pier.example.com' } as Organization;
  const saved = getInformationToSave(read, { ...getInformationValues(read), link: '', email: 'desk@example.com' });
  expect(saved).toEqual({ id: 'pier', title: 'Pier', link: '', email: 'desk@example.com' });
});

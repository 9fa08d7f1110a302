import { render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { OrganizationContext, type OrganizationContextValue } from '@/data/hooks/organizationContext';
import type { User } from '@/data/records/user';
import { SectionBookingPeople } from './SectionBookingPeople';

const ben: User = { id: 'ben', name: 'Ben' };

test.each<[string, User, boolean]>([
  ['another user', { id: 'anna', name: 'Anna' }, true],
  ['the booker', ben, false],
  ['a deleted user', { id: 'elif', deleteDate: '2026-03-04T01:00Z' }, false],
])('shows the creator of a booking to admins if it is another user with an account: %s', (_, userCreator, isNamed) => {
  render(
    <IntlProvider locale="en">
      <OrganizationContext value={{ isAdmin: true, organization: { id: 'pier' } } as OrganizationContextValue}>
        <SectionBookingPeople booking={{ userOwner: ben, userCreator }} />
      </OrganizationContext>
    </IntlProvider>,
  );
  expect(Boolean(screen.queryByText(/^Created by/))).toBe(isNamed);
});

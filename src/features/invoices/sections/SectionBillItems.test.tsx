import { render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { OrganizationContext, type OrganizationContextValue } from '@/data/hooks/organizationContext';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { SectionBillItems } from './SectionBillItems';

jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({}) }));

const tea = { id: 'i1', type: 'BILL_ITEM_TYPE_SERVICE_APPLICATION', currencyCode: 'EUR', order: { quantity: 3 } };
const taxed = { ...tea, grossAmount: -10.71, taxAmount: -1.71, taxRate: 19 };

test.each<[what: string, finalizeDate: string | undefined, line: object, ...texts: string[]]>([
  [
    'an issued invoice',
    '2027-01-01',
    { ...taxed, unitAmount: -3, correctedBillTitle: 'INV-7' },
    '3 × -€3.00 ∙ Correction to INV-7',
    'Net -€9.00 ∙ Tax -€1.71 ∙ Gross -€10.71',
  ],
  ['a draft', undefined, taxed],
  ['an issued invoice without these details', '2027-01-01', { ...tea, grossAmount: 10 }],
])('shows the unit prices, corrections and taxes of %s, if they are known', (_, finalizeDate, line, ...texts) => {
  render(
    <IntlProvider locale="en">
      <OrganizationContext value={{ organization: {} } as OrganizationContextValue}>
        <SectionBillItems
          bill={{ finalizeDate, upcomingItems: [] } as unknown as Bill}
          billItems={[line as BillItem]}
        />
      </OrganizationContext>
    </IntlProvider>,
  );
  expect(screen.queryAllByText(/ [×∙] /).map(({ props }) => props.children)).toEqual(texts);
});

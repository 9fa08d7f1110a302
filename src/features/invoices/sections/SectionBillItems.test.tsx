import { render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { OrganizationContext, type OrganizationContextValue } from '@/data/hooks/organizationContext';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { SectionBillItems } from './SectionBillItems';

jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({}) }));

const tea = { id: 'i1', type: 'BILL_ITEM_TYPE_SERVICE_APPLICATION', currencyCode: 'EUR', order: { quantity: 3 } };
const taxed = { ...tea, grossAmount: -10.71, taxAmount: -1.71, taxRate: 19 };

/** Renders an invoice with one line. Returns the texts with its details. */
function renderDetails(finalizeDate: string | undefined, line: object) {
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
  return screen.queryAllByText(/ [×∙] /).map(({ props }) => props.children);
}

test('shows the unit price, the corrected invoice and the taxes of a line on an issued invoice', () => {
  const line = { ...taxed, unitAmount: -3, correctedBillTitle: 'INV-7' };
  expect(renderDetails('2027-01-01', line)).toEqual([
    '3 × -€3.00 ∙ Correction to INV-7',
    'Net -€9.00 ∙ Tax -€1.71 ∙ Gross -€10.71',
  ]);
});

test('hides the taxes of a draft', () => {
  expect(renderDetails(undefined, taxed)).toEqual([]);
});

test('hides the unit price and the taxes of a line if they are unknown', () => {
  expect(renderDetails('2027-01-01', { ...tea, grossAmount: 10 })).toEqual([]);
});

import { getSumRounded } from '@/data/helpers/prices';
import { describeTransaction } from '@/features/payments/rules/describeTransaction';
import { type Asking, findOrganization } from '../../access';
import { getTaxAmount } from '../../money/invoices';
import { describeParties, describePayer, describeTax, formatDay, loadPaperFormatter } from '../../money/papers';
import { Pdf } from '../../pdf';
import { getLineTitle } from '../invoices/lines';
import type { MoneyMovement } from './data';
import { presentMoney } from './present';

/** A payment on paper, or its return: who paid whom for what, how, and the tax in it. */
export async function writeReceipt(asking: Asking, payment: MoneyMovement, locale: string | undefined) {
  const { data } = asking;
  const { companyRef, date, id, money, organizationRef, userRef } = payment;
  const intl = await loadPaperFormatter(locale);
  const organization = findOrganization(asking, organizationRef);
  const payer = companyRef
    ? data.companies.find((each) => each.id === companyRef)
    : data.memberships.find((each) => each.userRef === userRef && each.organizationRef === organizationRef);
  const presented = presentMoney(asking, payment);
  const { label, means, value } = describeTransaction(intl, presented);
  const refunded = money.amount < 0 && getLineTitle(presented);

  return new Pdf([
    ...describeParties(intl, organization, describePayer(data, payer)),
    `Receipt ${id}`,
    formatDay(intl, date, organization.timezoneId),
    '',
    [label, refunded].filter(Boolean).join(': '),
    [value, means].join('  '),
    ...describeTax(intl, findTax(asking, payment), (amount) =>
      intl.formatNumber(amount, { style: 'currency', currency: money.currencyCode }),
    ),
  ]);
}

/** The tax in a payment; for an invoice, which may be paid in another currency, that of its lines. */
function findTax({ data }: Asking, { goods, itemRef, money }: MoneyMovement) {
  const { amount: grossAmount, currencyCode, item } = money;
  if (goods !== 'Invoice') return getTaxAmount({ currencyCode, grossAmount, taxRate: item?.taxRate });
  const lines = data.billItems.filter(({ billRef }) => billRef === itemRef);
  return getSumRounded(
    lines.reduce((sum, { altTaxAmount, currencyCode: own, taxAmount }) => {
      const inCurrency = own === currencyCode ? taxAmount : altTaxAmount;
      return sum + (inCurrency ?? 0);
    }, 0),
  );
}

import { getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import type { Organization } from '@/data/records/organization';
import { findOrganization } from '../../access';
import type { Data } from '../../data/data';
import { findPayer, type InvoiceTexts, listLines, type StoredBill } from '../../money/invoices';
import { getPayerLines, getSellerLines, splitLines } from '../../money/pdfTexts';
import { createSoldItemSnapshot } from '../../money/soldItems';
import { parseDate } from '../../records';
import { listRecipients } from './recipients';

/** Stores the texts of an invoice when it is issued, because its location and the billed items can change later. */
export function storeInvoiceTexts(data: Data, bill: StoredBill) {
  bill.timezoneId = findOrganization({ data }, bill.organizationRef).timezoneId;
  bill.wording = createInvoiceTexts(data, bill);
}

export function createInvoiceTexts(data: Data, bill: StoredBill): InvoiceTexts {
  const organization = findOrganization({ data }, bill.organizationRef);
  // Use the payer's access rights, because all readers get the same texts.
  const [payer] = listRecipients(data, bill);
  const viewer = data.accounts.find(({ userRef }) => userRef === payer?.userRef);
  return {
    sellerLines: getSellerLines(organization),
    payerLines: getPayerLines(data, findPayer(data, bill)),
    bankLines: splitLines(organization.bankDetails),
    dueDay: getDueDay(bill, organization),
    sold: Object.fromEntries(
      listLines(data, bill).map((line) => [line.id, createSoldItemSnapshot({ data, viewer }, line)]),
    ),
  };
}

function getDueDay({ finalizeDate }: StoredBill, { billDueDays, timezoneId }: Organization) {
  if (!finalizeDate || billDueDays === undefined) return undefined;
  const { year, month, day } = getDateObjectFromInTimezone({ date: finalizeDate, timezoneId });
  return parseDate(Date.UTC(year, month, day + billDueDays));
}

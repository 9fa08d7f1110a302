import { getDateObjectFromInTimezone } from '@/data/helpers/timeZones';
import type { Organization } from '@/data/records/organization';
import { findOrganization } from '../../access';
import type { Data } from '../../data/data';
import { findPayer, type InvoiceWording, type KeptBill, listLines } from '../../money/invoices';
import { describePayer, describeSeller, splitLines } from '../../money/papers';
import { wordSold } from '../../money/sold';
import { readDate } from '../../records';
import { listRecipients } from './recipients';

/** Keeps what an invoice says as it is issued, for the screen and for paper. Its location and what it bills may change. */
export function keepWording(data: Data, bill: KeptBill) {
  bill.timezoneId = findOrganization({ data }, bill.organizationRef).timezoneId;
  bill.wording = wordInvoice(data, bill);
}

export function wordInvoice(data: Data, bill: KeptBill): InvoiceWording {
  const organization = findOrganization({ data }, bill.organizationRef);
  // It says the same to everybody: what its payer may know.
  const [payer] = listRecipients(data, bill);
  const viewer = data.accounts.find(({ userRef }) => userRef === payer?.userRef);
  return {
    sellerLines: describeSeller(organization),
    payerLines: describePayer(data, findPayer(data, bill)),
    bankLines: splitLines(organization.bankDetails),
    dueDay: getDueDay(bill, organization),
    sold: Object.fromEntries(listLines(data, bill).map((line) => [line.id, wordSold({ data, viewer }, line)])),
  };
}

function getDueDay({ finalizeDate }: KeptBill, { billDueDays, timezoneId }: Organization) {
  if (!finalizeDate || billDueDays === undefined) return undefined;
  const { year, month, day } = getDateObjectFromInTimezone({ date: finalizeDate, timezoneId });
  return readDate(Date.UTC(year, month, day + billDueDays));
}

import { useIntl } from 'react-intl';
import type { Bill } from '@/data/records/bill';
import { selectBillPayer } from '@/data/selectors/bills';
import { useAppSelector } from '@/data/store/hooks';
import { SectionFooterDefault } from '@/ui/sections/SectionFooterDefault';
import { getCurrencyNote, getPrepaidNote } from '../rules/billNotes';

interface BillNotesProps {
  bill: Bill;
  /** Note on when and how the invoice will be issued. */
  text: string | undefined;
}

/** Notes on a draft invoice about the next steps. */
export function BillNotes({ bill, text }: BillNotesProps) {
  const intl = useIntl();
  const payer = useAppSelector((state) => selectBillPayer(state, bill));
  const notes = [
    getPrepaidNote({ bill, intl, payer }),
    text,
    getCurrencyNote({ baseCurrencyCode: bill.currencyCode, intl, payer }),
  ];
  return notes.map(
    (note) =>
      note && (
        <SectionFooterDefault key={note} styleTextAlign="center">
          {note}
        </SectionFooterDefault>
      ),
  );
}

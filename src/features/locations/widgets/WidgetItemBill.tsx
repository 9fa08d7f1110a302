import { useIntl } from 'react-intl';
import type { Bill } from '@/data/records/bill';
import { formatAmount } from '@/features/invoices/rules/formatAmount';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { Button3Lines } from '@/ui/rows/Button3Lines';
import { useWidgetTextColors } from './useWidgetTextColors';
import { WidgetItem } from './WidgetItem';

export function WidgetItemBill({ invoice }: { invoice: Bill }) {
  const intl = useIntl();
  const { id: billId, organizationRef: organizationId, companyRef, title } = invoice;
  return (
    <WidgetItem
      href={getPageLink('/suite/organizations/:organizationId/membership/bills/:billId', { organizationId, billId })}
    >
      <Button3Lines
        {...useWidgetTextColors()}
        line1Text={
          companyRef
            ? intl.formatMessage({ defaultMessage: 'Pay Company Invoice' })
            : intl.formatMessage({ defaultMessage: 'Pay Personal Invoice' })
        }
        line2Text={title}
        line3Text={formatAmount({ ...invoice, intl })}
      />
    </WidgetItem>
  );
}

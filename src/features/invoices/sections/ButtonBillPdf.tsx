import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import type { Bill } from '@/data/records/bill';
import { ButtonPdf } from '@/ui/buttons/ButtonPdf';

/** Opens the PDF file of an invoice. */
export function ButtonBillPdf({ bill: { pdfUrl = '', title } }: { bill: Bill }) {
  const intl = useIntl();
  return (
    <ButtonPdf
      label={intl.formatMessage({ defaultMessage: 'View PDF' })}
      name={title}
      url={pdfUrl}
      onTap={() => trackAmplitudeEvent('View PDF')}
    />
  );
}

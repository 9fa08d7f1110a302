import { useState } from 'react';
import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { downloadAndOpenFile } from '@/data/api/downloadAndOpenFile';
import { query } from '@/data/api/path';
import type { Bill } from '@/data/records/bill';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';

/** Shows an invoice as it is printed, in the reader's language. */
export function ButtonBillPdf({ bill: { pdfUrl = '', title } }: { bill: Bill }) {
  const intl = useIntl();
  const [isLoading, setIsLoading] = useState(false);
  const { locale } = intl;

  const open = () => {
    trackAmplitudeEvent('View PDF');
    downloadAndOpenFile({
      url: pdfUrl + query({ locale }),
      filename: `${title}-${locale}.pdf`,
      options: { headers: { Accept: 'application/pdf' } },
      intl,
      setIsLoading,
    });
  };
  return (
    <ButtonFullListItem
      typeAndroid="filled-tonal"
      label={intl.formatMessage({ defaultMessage: 'View PDF' })}
      isLoading={isLoading}
      isDisabled={isLoading}
      onTap={open}
    />
  );
}

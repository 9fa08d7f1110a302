import { useState } from 'react';
import { useIntl } from 'react-intl';
import { downloadAndOpenFile } from '@/data/api/downloadAndOpenFile';
import { ButtonFullListItem } from './ButtonFullListItem';

interface ButtonPdfProps {
  label: string;
  url: string;
  /** Of the file, to which the language is added. */
  name: string;
  /** Runs first. */
  onTap?: () => void;
}

/** Opens a receipt or an invoice, in the reader's language. */
export function ButtonPdf({ label, url, name, onTap }: ButtonPdfProps) {
  const intl = useIntl();
  const { locale } = intl;
  const [isLoading, setIsLoading] = useState(false);

  const open = () => {
    onTap?.();
    downloadAndOpenFile({
      url: `${url}${url.includes('?') ? '&' : '?'}locale=${locale}`,
      filename: `${name}-${locale}.pdf`,
      intl,
      setIsLoading,
      options: { headers: { Accept: 'application/pdf' } },
    });
  };
  return (
    <ButtonFullListItem
      typeAndroid="filled-tonal"
      label={label}
      isLoading={isLoading}
      isDisabled={isLoading}
      onTap={open}
    />
  );
}

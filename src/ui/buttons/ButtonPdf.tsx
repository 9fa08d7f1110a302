import { useState } from 'react';
import { useIntl } from 'react-intl';
import { downloadAndOpenFile } from '@/data/api/downloadAndOpenFile';
import { ButtonFullListItem } from './ButtonFullListItem';

interface ButtonPdfProps {
  label: string;
  url: string;
  /** Filename without language and extension. */
  name: string;
  /** Called before the download. */
  onTap?: () => void;
}

/** Downloads and opens a PDF, such as an invoice, in the language of the app. */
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

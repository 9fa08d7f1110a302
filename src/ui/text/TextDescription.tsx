import { useIntl } from 'react-intl';
import { isTranslation } from '@/data/helpers/isTranslation';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import type { Translation } from '@/data/records/translation';
import { TextRichTranslation } from './TextRichTranslation';
import { TextUniversalMarkdownSmall } from './TextUniversalMarkdownSmall';

interface TextDescriptionProps {
  /** Markdown. Without a text nothing is drawn. */
  children: string | undefined;
  /** The language that it is written in. */
  locale: string | undefined;
  fetchTranslation: (locale: string) => Promise<Translation>;
}

/** The description of a record, and the offer to translate it for those who read another language. */
export function TextDescription({ children, locale, fetchTranslation }: TextDescriptionProps) {
  const { locale: readerLocale } = useIntl();
  if (isStringTrimmedEmpty(children)) return null;
  return (
    <>
      <TextUniversalMarkdownSmall>{children}</TextUniversalMarkdownSmall>
      {isTranslation(children, locale, readerLocale) && (
        <TextRichTranslation key={children} fetchTranslationGet={() => fetchTranslation(readerLocale)} />
      )}
    </>
  );
}

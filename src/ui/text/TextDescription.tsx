import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { TextRichTranslation, type TranslatableTextProps } from './TextRichTranslation';
import { TextUniversalMarkdownSmall } from './TextUniversalMarkdownSmall';

interface TextDescriptionProps extends TranslatableTextProps {
  /** Markdown. Without a text nothing is drawn. */
  children: string | undefined;
}

/** The description of a record, and the offer to translate it for those who read another language. */
export function TextDescription({ children, ...offer }: TextDescriptionProps) {
  if (!children || isStringTrimmedEmpty(children)) return null;
  return (
    <>
      <TextUniversalMarkdownSmall>{children}</TextUniversalMarkdownSmall>
      <TextRichTranslation {...offer} text={children} />
    </>
  );
}

import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { TextRichTranslation, type TranslatableTextProps } from './TextRichTranslation';
import { TextUniversalMarkdownSmall } from './TextUniversalMarkdownSmall';

interface TextDescriptionProps extends TranslatableTextProps {
  /** Markdown. Nothing is rendered if it is blank. */
  children: string | undefined;
}

/** Description of a record. Users with another language can translate it. */
export function TextDescription({ children, ...translation }: TextDescriptionProps) {
  if (!children || isStringTrimmedEmpty(children)) return null;
  return (
    <>
      <TextUniversalMarkdownSmall>{children}</TextUniversalMarkdownSmall>
      <TextRichTranslation {...translation} text={children} />
    </>
  );
}

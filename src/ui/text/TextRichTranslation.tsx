import { useState } from 'react';
import { useIntl } from 'react-intl';
import type { Translation } from '@/data/records/translation';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { TextWrapper } from '@/ui/sections/TextWrapper';
import { TextMarkdown } from './TextMarkdown';
import { TextTranslatedWrapper } from './TextTranslatedWrapper';
import { TextUniversalSubhead } from './TextUniversalSubhead';
import { ViewOverflowHidden } from './ViewOverflowHidden';

interface TextRichTranslationProps {
  fetchTranslationGet: () => Promise<Translation>;
}

/** A link that gives way to the translation. Stands under the original, whose text is its `key`. */
export function TextRichTranslation({ fetchTranslationGet }: TextRichTranslationProps) {
  const intl = useIntl();
  const [text, setText] = useState('');
  const [isLoading, setIsLoading] = useState(false);

  const translate = async () => {
    setIsLoading(true);
    try {
      setText((await fetchTranslationGet()).text);
    } catch {
      // The link is back and can be tapped again.
    }
    setIsLoading(false);
  };

  if (text)
    return (
      <TextTranslatedWrapper>
        <ViewOverflowHidden>
          <TextMarkdown Text={TextUniversalSubhead}>{text}</TextMarkdown>
        </ViewOverflowHidden>
      </TextTranslatedWrapper>
    );
  return (
    <TextWrapper>
      <TextUniversalSubhead>
        <ActionLinkPrimary isDisabled={isLoading} onTap={translate}>
          {intl.formatMessage({ defaultMessage: 'See Translation' })}
        </ActionLinkPrimary>
      </TextUniversalSubhead>
    </TextWrapper>
  );
}

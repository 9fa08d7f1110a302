import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import type { Translation } from '@/data/records/translation';
import { isTranslation } from '@/data/texts/isTranslation';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { Spinner } from '@/ui/images/Spinner';
import { TextWrapper } from '@/ui/sections/TextWrapper';
import { TextMarkdown } from './TextMarkdown';
import type { NodeRenderers } from './TextMarkdownNode';
import { TextTranslatedWrapper } from './TextTranslatedWrapper';
import { TextUniversalSubhead } from './TextUniversalSubhead';
import { ViewOverflowHidden } from './ViewOverflowHidden';

export interface TranslatableTextProps extends NodeRenderers {
  /** Language of the text. */
  locale: string | undefined;
  fetchTranslation: (locale: string) => Promise<Translation>;
}

/** Link below a text in another language than the user's. When tapped, it is replaced by the translation. */
export function TextRichTranslation({
  text,
  locale,
  fetchTranslation,
  ...renderers
}: TranslatableTextProps & { text: string }) {
  const { locale: readerLocale } = useIntl();
  if (!isTranslation(text, locale, readerLocale)) return null;
  return <TranslationOnRequest key={text} {...renderers} fetchTranslation={() => fetchTranslation(readerLocale)} />;
}

interface TranslationOnRequestProps extends NodeRenderers {
  fetchTranslation: () => Promise<Translation>;
}

function TranslationOnRequest({ fetchTranslation, ...renderers }: TranslationOnRequestProps) {
  const intl = useIntl();
  const [text, setText] = useState('');
  const [isLoading, setIsLoading] = useState(false);

  const translate = async () => {
    setIsLoading(true);
    try {
      setText((await fetchTranslation()).text);
    } catch {
      // Show the link again, so that the user can retry.
    }
    setIsLoading(false);
  };

  if (text)
    return (
      <TextTranslatedWrapper>
        <ViewOverflowHidden>
          <TextMarkdown Text={TextUniversalSubhead} {...renderers}>
            {text}
          </TextMarkdown>
        </ViewOverflowHidden>
      </TextTranslatedWrapper>
    );
  return (
    <TextWrapper>
      <View style={styles.row}>
        <TextUniversalSubhead style={styles.text}>
          <ActionLinkPrimary isDisabled={isLoading} onTap={translate}>
            {intl.formatMessage({ defaultMessage: 'See Translation' })}
          </ActionLinkPrimary>
        </TextUniversalSubhead>
        {isLoading && <Spinner />}
      </View>
    </TextWrapper>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1 },
});

import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextMarkdown } from '@/ui/text/TextMarkdown';
import { TextRichTranslation } from '@/ui/text/TextRichTranslation';
import { TextUniversalMarkdownSmall } from '@/ui/text/TextUniversalMarkdownSmall';
import { TextUniversalRichMedium } from '@/ui/text/TextUniversalRichMedium';
import { TextUniversalSubhead } from '@/ui/text/TextUniversalSubhead';

const markdown = `**Bold with _italic_ and ~~strikethrough~~**, snake_case_words and a [link to the **docs**](https://example.com).

Write to desk@example.com, call +41 78 123 45 67 or see example.com/rooms. #breakfast`;

const post = '**Tomorrow:** #breakfast at nine';

export function GalleryTexts() {
  return (
    <PageBodyScrollView>
      <SectionGroup header="Markdown">
        <TextUniversalMarkdownSmall>{markdown}</TextUniversalMarkdownSmall>
        <TextRichTranslation
          text={markdown}
          locale="fr"
          fetchTranslation={async () => ({ text: 'The **same** text in the language of the reader.' })}
        />
      </SectionGroup>
      <SectionGroup header="Plain text with links" isIndented={false}>
        <TextUniversalRichMedium>{markdown}</TextUniversalRichMedium>
      </SectionGroup>
      <SectionGroup header="With hashtags" isIndented={false}>
        <TextMarkdown
          Text={TextUniversalSubhead}
          style={{ paddingHorizontal: 16 }}
          renderHashtag={({ value }) => <ActionLinkPrimary>{value}</ActionLinkPrimary>}
        >
          {post}
        </TextMarkdown>
      </SectionGroup>
    </PageBodyScrollView>
  );
}

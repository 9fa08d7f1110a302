import type { ReactElement } from 'react';
import type { Media } from '@/data/records/media';
import { FlatListSafeArea } from '@/ui/pages/FlatListSafeArea';
import { PageColumn } from '@/ui/pages/PageColumn';
import { TextWrapper } from '@/ui/sections/TextWrapper';
import { TextMarkdownNode } from '@/ui/text/TextMarkdownNode';
import { TextUniversalSubhead } from '@/ui/text/TextUniversalSubhead';
import { type ImageViewerOpener, withImageViewer } from '@/ui/viewer/withImageViewer';
import { parseMarkdownGrouped } from '../rules/parseMarkdownGrouped';
import { GuideMedia } from './GuideMedia';

interface GuideDescriptionRichProps {
  /** In markdown. */
  text: string;
  /** What was uploaded for it. */
  media: Media[];
  header: ReactElement;
  footer: ReactElement;
}

/** The body of a guide: text, and pictures and videos that are loaded when they come near. */
export const GuideDescriptionRich = withImageViewer(function GuideDescriptionRich({
  text,
  media,
  header,
  footer,
  onImageOpenTap,
}: GuideDescriptionRichProps & ImageViewerOpener) {
  return (
    <FlatListSafeArea
      data={parseMarkdownGrouped(text)}
      keyExtractor={(_, index) => String(index)}
      initialNumToRender={4}
      ListHeaderComponent={<PageColumn>{header}</PageColumn>}
      ListFooterComponent={<PageColumn>{footer}</PageColumn>}
      contentContainerStyle={{ paddingBottom: 16 }}
      renderRow={({ item }) => (
        <PageColumn>
          {item.type === 'image' ? (
            <GuideMedia node={item} media={media} onOpen={(opened) => onImageOpenTap({ media: [opened] })} />
          ) : (
            <TextWrapper>
              <TextUniversalSubhead>
                <TextMarkdownNode Text={TextUniversalSubhead} node={item} />
              </TextUniversalSubhead>
            </TextWrapper>
          )}
        </PageColumn>
      )}
    />
  );
});

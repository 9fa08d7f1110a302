import type { ReactElement } from 'react';
import type { Media } from '@/data/records/media';
import { FlatListSafeArea } from '@/ui/pages/FlatListSafeArea';
import { PageColumn } from '@/ui/pages/PageColumn';
import { TextWrapper } from '@/ui/sections/TextWrapper';
import { TextMarkdownNode } from '@/ui/text/TextMarkdownNode';
import { TextUniversalSubhead } from '@/ui/text/TextUniversalSubhead';
import { type WithImageViewerProps, withImageViewer } from '@/ui/viewer/withImageViewer';
import { parseMarkdownGrouped } from '../rules/parseMarkdownGrouped';
import { GuideMedia } from './GuideMedia';

interface GuideDescriptionRichProps {
  /** Markdown. */
  text: string;
  media: Media[];
  header: ReactElement;
  footer: ReactElement;
}

/**
 * Body of a guide: a virtualized list of texts, images and videos, so that media load when they are close to the
 * viewport.
 */
export const GuideDescriptionRich = withImageViewer(function GuideDescriptionRich({
  text,
  media,
  header,
  footer,
  onImageOpenTap,
}: GuideDescriptionRichProps & WithImageViewerProps) {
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

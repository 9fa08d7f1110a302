import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { isApiUrl } from '@/data/api/addresses';
import { isVideoMime } from '@/data/records/files';
import type { Media } from '@/data/records/media';
import type { MarkdownNode } from '@/data/texts/markdown/markdownNode';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { getAspectRatio } from '@/ui/images/getAspectRatio';
import { getMediaLabel } from '@/ui/images/getMediaLabel';
import { LoopingVideo } from '@/ui/images/LoopingVideo';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import type { ViewerMedia } from '@/ui/viewer/ImageViewer';
import { GuideImageDynamic } from './GuideImageDynamic';

interface GuideMediaProps {
  /** A node of type "image". */
  node: MarkdownNode;
  media: Media[];
  onOpen: (item: ViewerMedia) => void;
}

/** An image or video in the text of a guide, which isn't enlarged beyond its original size. */
export function GuideMedia({ node: { href = '', value }, media, onOpen }: GuideMediaProps) {
  const intl = useIntl();
  const item = media.find(({ url }) => url === href);

  const label = value || getMediaLabel(intl, item?.mime);

  if (isApiUrl(href)) return null;

  const getContent = () => {
    if (!item?.width || !item.height) return <GuideImageDynamic url={href} alt={label} onPress={onOpen} />;
    const { width, mime } = item;
    const open = () => onOpen(item);
    if (!isVideoMime(mime))
      return (
        <ProgressiveImage
          alt={label}
          url={href}
          styleAspectRatio={getAspectRatio(item)}
          styleMaxWidth={width}
          style={styles.picture}
          onTap={open}
        />
      );
    return (
      <TouchableRipple
        label={label}
        isRippleHidden
        onTap={open}
        style={[styles.video, { maxWidth: width, aspectRatio: getAspectRatio(item) }]}
      >
        <LoopingVideo url={href} />
      </TouchableRipple>
    );
  };

  return <View style={styles.row}>{getContent()}</View>;
}

const BORDER_RADIUS = 8;

const styles = StyleSheet.create({
  row: { alignItems: 'center', paddingHorizontal: 16, paddingVertical: 4 },
  picture: { borderRadius: BORDER_RADIUS },
  video: { borderRadius: BORDER_RADIUS, overflow: 'hidden', width: '100%' },
});

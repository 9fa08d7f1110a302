import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isVideoMime } from '@/data/records/files';
import type { Media } from '@/data/records/media';
import { TouchableRipple, type TouchableRippleProps } from '@/ui/buttons/TouchableRipple';
import { getAspectRatio } from './getAspectRatio';
import { getMediaLabel } from './getMediaLabel';
import { LoopingVideo } from './LoopingVideo';
import { ProgressiveImage } from './ProgressiveImage';

interface MediaButtonProps
  extends Pick<TouchableRippleProps, 'onTap' | 'onLongPress' | 'accessibilityActions' | 'onAccessibilityAction'> {
  item: Pick<Media, 'url' | 'mime' | 'width' | 'height'> | undefined;
  /** Accessibility label. Defaults to "Photo" or "Video". */
  label?: string;
  /** Crops the media to this aspect ratio. Defaults to the media's own ratio, or to 1 if its size is unknown. */
  styleAspectRatio?: number;
  /** Rendered on top of the media. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Image or video in a post, message or comment. Usually opens full screen when tapped. */
export function MediaButton({ item = {}, label, styleAspectRatio, children, style, ...touches }: MediaButtonProps) {
  const intl = useIntl();
  const aspectRatio = styleAspectRatio ?? getAspectRatio(item);
  const isFilm = isVideoMime(item.mime);

  return (
    <View style={[styles.frame, style]}>
      <TouchableRipple label={label ?? getMediaLabel(intl, item.mime)} isRippleHidden {...touches}>
        {isFilm && item.url ? (
          <View style={{ aspectRatio }}>
            <LoopingVideo url={item.url} />
          </View>
        ) : (
          <ProgressiveImage url={item.url} styleAspectRatio={aspectRatio} />
        )}
        {children}
      </TouchableRipple>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { borderRadius: 12, overflow: 'hidden' } });

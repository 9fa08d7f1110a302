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
  /** What screen readers say in place of "Photo" or "Video". */
  label?: string;
  /** Crops it. Otherwise it keeps its shape; one that was sent as a document comes without. */
  styleAspectRatio?: number;
  /** Lies over it. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A picture or film in a post, a message or a comment; a tap mostly shows it over the whole screen. */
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

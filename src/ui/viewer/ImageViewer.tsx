import { useState } from 'react';
import { useIntl } from 'react-intl';
import { Platform, StyleSheet, View } from 'react-native';
import { GestureViewer, useGestureViewerController, useGestureViewerState } from 'react-native-gesture-image-viewer';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isVideoMime } from '@/data/records/files';
import { getRoleProps } from '@/platform/controlRole';
import { ActionIconAndroid } from '@/ui/buttons/ActionIconAndroid';
import { getMediaLabel } from '@/ui/images/getMediaLabel';
import { ImageWithDimensions } from '@/ui/images/ImageWithDimensions';
import { VideoWithDimensions } from '@/ui/images/VideoWithDimensions';
import { noFocusRingStyle } from '@/ui/theme/noFocusRingStyle';

/** The fields of an image or video that the viewer needs. */
export interface ViewerMedia {
  url?: string;
  mime?: string;
  key?: string;
}

interface ImageViewerProps {
  defaultMedia: ViewerMedia[];
  defaultSelectedIndex: number;
  onClose: () => void;
  onDelete?: (item: ViewerMedia) => void;
}

/** Full-screen viewer for images and videos. Swiping up or down closes it. */
export default function ImageViewer({ defaultMedia, defaultSelectedIndex, onClose, onDelete }: ImageViewerProps) {
  const intl = useIntl();
  const insets = useSafeAreaInsets();
  const [media, setMedia] = useState(defaultMedia);
  const { currentIndex } = useGestureViewerState();
  const { goToPrevious, goToNext } = useGestureViewerController();

  const deleteCurrent = () => {
    const item = media[currentIndex];
    if (!item) return;
    const rest = media.filter((other) => other !== item && (!item.key || other.key !== item.key));
    setMedia(rest);
    onDelete?.(item);
    if (rest.length === 0) onClose();
  };

  const onKeyDown = ({ key }: { key: string }) => {
    if (key === 'ArrowLeft') goToPrevious();
    if (key === 'ArrowRight') goToNext();
  };

  return (
    <View style={styles.screen} {...(Platform.OS === 'web' && { ref: focusViewer, tabIndex: -1, onKeyDown })}>
      {Platform.OS !== 'web' && media.length > 1 && (
        // Lets screen-reader users move between the items, because `GestureViewer` has nothing that they can scroll.
        <View
          accessible
          {...getRoleProps('slider')}
          aria-label={getMediaLabel(intl, media[currentIndex]?.mime)}
          aria-valuetext={`${intl.formatNumber(currentIndex + 1)} / ${intl.formatNumber(media.length)}`}
          accessibilityActions={ADJUST_ACTIONS}
          onAccessibilityAction={({ nativeEvent }) =>
            nativeEvent.actionName === 'increment' ? goToNext() : goToPrevious()
          }
          style={StyleSheet.absoluteFill}
        />
      )}
      <GestureViewer
        data={media}
        initialIndex={defaultSelectedIndex}
        onDismiss={onClose}
        dismiss={{ direction: 'both' }}
        maxZoomScale={4}
        renderItem={(item, _, { isActive, setItemDimensions }) => {
          if (!isVideoMime(item.mime)) return <ImageWithDimensions item={item} onSize={setItemDimensions} />;
          if (!isActive || !item.url) return <View />;
          return <VideoWithDimensions item={{ url: item.url }} isPlaying onSize={setItemDimensions} />;
        }}
      />
      <View style={[styles.close, { top: insets.top + 8 }]}>
        <ActionIconAndroid
          label={intl.formatMessage({ defaultMessage: 'Close' })}
          iconNameAndroid="close"
          color={WHITE}
          onTap={onClose}
        />
      </View>
      {onDelete && (
        <View style={[styles.bar, { paddingBottom: insets.bottom + 16 }]}>
          <ActionIconAndroid
            label={intl.formatMessage({ defaultMessage: 'Delete' })}
            iconNameAndroid="delete"
            color={WHITE}
            onTap={deleteCurrent}
          />
        </View>
      )}
    </View>
  );
}

/** Focuses the viewer when it opens, so that it reacts to the arrow keys. */
const focusViewer = (screen: View | null) => screen?.focus();

/** iOS supports these actions through the role. */
const ADJUST_ACTIONS = Platform.OS === 'ios' ? undefined : [{ name: 'decrement' }, { name: 'increment' }];

const WHITE = '#ffffff';
const BACKDROP_COLOR = '#00000099';

const styles = StyleSheet.create({
  screen: { ...noFocusRingStyle, flex: 1 },
  close: { position: 'absolute', left: 8, backgroundColor: BACKDROP_COLOR, borderRadius: 20 },
  bar: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'flex-end',
    backgroundColor: BACKDROP_COLOR,
    padding: 16,
  },
});

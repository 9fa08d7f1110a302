import { useState } from 'react';
import { useIntl } from 'react-intl';
import { Animated, View } from 'react-native';
import { isVideoMime } from '@/data/records/files';
import { Pager } from '@/platform/pager';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { getMediaLabel } from '@/ui/images/getMediaLabel';
import { LoopingVideo } from '@/ui/images/LoopingVideo';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { getMediaMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import type { ViewerMedia } from '@/ui/viewer/ImageViewer';

export interface OrganizationMediaProps {
  media: readonly ViewerMedia[];
  onTap: (tapped: { selectedIndex: number }) => void;
}

/** Carousel with the images and videos of a location. */
export function OrganizationMedia({ media, onTap }: OrganizationMediaProps) {
  const intl = useIntl();
  const width = Math.min(usePageWidth(), getMediaMobileMaxWidth());
  const [offset] = useState(() => new Animated.Value(0));
  const [index, setIndex] = useState(0);
  const [isPlaying, setPlaying] = useState(true);

  if (media.length === 0)
    return (
      <FlexboxRowCentered>
        <ProgressiveImage styleAspectRatio={ASPECT_RATIO} styleMaxWidth={width} />
      </FlexboxRowCentered>
    );

  const renderSlide = ({ url, mime }: ViewerMedia, position: number) => {
    const open = () => onTap({ selectedIndex: position });
    const label = getMediaLabel(intl, mime);
    if (!isVideoMime(mime))
      return <ProgressiveImage alt={label} url={url} styleAspectRatio={ASPECT_RATIO} onTap={open} />;
    return (
      <TouchableRipple
        label={label}
        isRippleHidden
        onTap={() => {
          setPlaying(false);
          open();
        }}
        style={{ width, height: width / ASPECT_RATIO }}
      >
        {url && <LoopingVideo url={url} isPaused={!isPlaying || position !== index} />}
      </TouchableRipple>
    );
  };

  return (
    <FlexboxRowCentered>
      <View style={{ width, height: width / ASPECT_RATIO }}>
        <Pager
          index={index}
          width={width}
          offset={offset}
          onMove={() => setPlaying(false)}
          onSettle={(settled) => {
            setIndex(settled);
            setPlaying(true);
          }}
          pages={media.map((item, position) => ({
            key: String(position),
            // Only render the current slide and its neighbours.
            content: Math.abs(position - index) <= 1 && renderSlide(item, position),
          }))}
        />
      </View>
    </FlexboxRowCentered>
  );
}

const ASPECT_RATIO = 2;

import { type ComponentType, Suspense, useState } from 'react';
import { Modal } from 'react-native';
import { useCloseOnBack } from '@/platform/backButton/useCloseOnBack';
import { lazyWithRetry } from '../lazyWithRetry';
import { PageBodyLoading } from '../pages/PageBodyLoading';
import type { ViewerMedia } from './ImageViewer';
import { useTrackOpenViewer } from './numberOfOpenViewers';

const ImageViewer = lazyWithRetry(() => import('./ImageViewer'));

interface ImageViewerOptions<Item extends ViewerMedia> {
  media: Item[];
  selectedIndex?: number;
  /** Adds a delete button. */
  onDelete?(item: Item): void;
}

export interface WithImageViewerProps {
  onImageOpenTap: <Item extends ViewerMedia>(options: ImageViewerOptions<Item>) => void;
}

/** Higher-order component with a full-screen viewer, which `onImageOpenTap` opens. */
export function withImageViewer<Props extends object>(Screen: ComponentType<Props & WithImageViewerProps>) {
  return function WithImageViewer(props: Props) {
    const [viewer, setViewer] = useState<ImageViewerOptions<ViewerMedia>>();
    const close = () => setViewer(undefined);
    const isOpen = viewer !== undefined;
    useTrackOpenViewer(isOpen);
    useCloseOnBack(isOpen, close);

    return (
      <>
        <Screen {...props} onImageOpenTap={(options) => setViewer(options)} />
        {viewer && (
          <Modal transparent supportedOrientations={['portrait', 'landscape']} onRequestClose={close}>
            <Suspense fallback={<PageBodyLoading />}>
              <ImageViewer
                defaultMedia={viewer.media}
                defaultSelectedIndex={viewer.selectedIndex ?? 0}
                onDelete={viewer.onDelete}
                onClose={close}
              />
            </Suspense>
          </Modal>
        )}
      </>
    );
  };
}

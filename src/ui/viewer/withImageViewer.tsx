import { type ComponentType, Suspense, useState } from 'react';
import { Modal } from 'react-native';
import { useCloseOnBack } from '@/platform/backButton/useCloseOnBack';
import { lazyWithRetry } from '../lazyWithRetry';
import { PageBodyLoading } from '../pages/PageBodyLoading';
import type { ViewerMedia } from './ImageViewer';
import { useTrackOpenViewer } from './openViewerCount';

const ImageViewer = lazyWithRetry(() => import('./ImageViewer'));

interface ViewerRequest<Item extends ViewerMedia> {
  media: Item[];
  selectedIndex?: number;
  /** Adds a delete button. */
  onDelete?(item: Item): void;
}

export interface ImageViewerOpener {
  onImageOpenTap: <Item extends ViewerMedia>(request: ViewerRequest<Item>) => void;
}

/** Higher-order component with a full-screen viewer, which `onImageOpenTap` opens. */
export function withImageViewer<Props extends object>(Screen: ComponentType<Props & ImageViewerOpener>) {
  return function WithImageViewer(props: Props) {
    const [viewer, setViewer] = useState<ViewerRequest<ViewerMedia>>();
    const close = () => setViewer(undefined);
    const isOpen = viewer !== undefined;
    useTrackOpenViewer(isOpen);
    useCloseOnBack(isOpen, close);

    return (
      <>
        <Screen {...props} onImageOpenTap={(request) => setViewer(request)} />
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

import { render } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { tap } from '@/data/hooks/tapForTests';
import ImageViewer, { type ViewerMedia } from './ImageViewer';

const mockGallery: { index: number; media: ViewerMedia[] } = { index: 0, media: [] };

jest.mock('expo-video', () => ({}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('react-native-gesture-image-viewer', () => ({
  useGestureViewerState: () => ({ currentIndex: mockGallery.index }),
  useGestureViewerController: () => ({}),
  GestureViewer: ({ data }: { data: ViewerMedia[] }) => {
    mockGallery.media = data;
    return null;
  },
}));

const one = { url: 'one.jpg', key: '1' };
const oneAgain = { url: 'one.jpg', key: '1' };
const uploading = { url: 'data:a' };
const uploadingToo = { url: 'data:b' };

test.each([
  [[one, uploading, oneAgain], 2, oneAgain, [uploading]],
  [[uploading, one, uploadingToo], 0, uploading, [one, uploadingToo]],
  [[one], 0, one, []],
])(
  'deletes the current item and its duplicates, and closes when no items are left',
  async (media, index, deleted, rest) => {
    mockGallery.index = index;
    const onDelete = jest.fn();
    const onClose = jest.fn();
    render(<ImageViewer defaultMedia={media} defaultSelectedIndex={index} onDelete={onDelete} onClose={onClose} />, {
      wrapper: ({ children }) => <IntlProvider locale="en">{children}</IntlProvider>,
    });
    await tap('Delete');
    expect(onDelete.mock.calls).toEqual([[deleted]]);
    expect(mockGallery.media).toEqual(rest);
    expect(onClose).toHaveBeenCalledTimes(rest.length === 0 ? 1 : 0);
  },
);

import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { tap } from '@/data/hooks/tapForTests';
import ImageViewer, { type ViewerMedia } from './ImageViewer';

const mockGoToNext = jest.fn();
const mockGallery: { index: number; media: ViewerMedia[] } = { index: 0, media: [] };

jest.mock('expo-video', () => ({}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('react-native-gesture-image-viewer', () => ({
  useGestureViewerState: () => ({ currentIndex: mockGallery.index }),
  useGestureViewerController: () => ({ goToNext: mockGoToNext }),
  GestureViewer: ({ data }: { data: ViewerMedia[] }) => {
    mockGallery.media = data;
    return null;
  },
}));

const wrapper = ({ children }: { children: ReactNode }) => <IntlProvider locale="en">{children}</IntlProvider>;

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
      wrapper,
    });
    await tap('Delete');
    expect(onDelete.mock.calls).toEqual([[deleted]]);
    expect(mockGallery.media).toEqual(rest);
    expect(onClose).toHaveBeenCalledTimes(rest.length === 0 ? 1 : 0);
  },
);

test('a screen-reader user knows which item is shown, and can move to the next one', () => {
  mockGallery.index = 1;
  render(<ImageViewer defaultMedia={[one, uploading, uploadingToo]} defaultSelectedIndex={1} onClose={jest.fn()} />, {
    wrapper,
  });
  const item = screen.getByLabelText('Photo');
  expect(item).toHaveAccessibilityValue({ text: '2 / 3' });
  fireEvent(item, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  expect(mockGoToNext).toHaveBeenCalledTimes(1);
});

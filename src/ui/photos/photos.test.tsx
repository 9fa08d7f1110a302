import { render } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { openCamera, openPicker } from 'react-native-image-crop-picker';
import { tap } from '@/data/hooks/tapForTests';
import { showAlert, showListDialog } from '@/platform/dialogs';
import { UserPhotoUploadWithPlaceholder } from './UserPhotoUploadWithPlaceholder';

jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn(), showListDialog: jest.fn() }));
jest.mock('react-native-image-crop-picker', () => ({ openCamera: jest.fn(), openPicker: jest.fn() }));

const onPick = jest.fn();
const onDelete = jest.fn();

/** Taps the photo and chooses an option in the dialog. Returns the labels of all options. */
async function choose(id: string, url?: string) {
  jest.mocked(showListDialog).mockResolvedValue(id);
  render(
    <IntlProvider locale="en">
      <UserPhotoUploadWithPlaceholder
        label="Anna"
        url={url}
        isLoading={false}
        onPhotoUploadTap={onPick}
        onPhotoDeleteTap={onDelete}
      />
    </IntlProvider>,
  );
  await tap(/Photo/);
  return jest.mocked(showListDialog).mock.lastCall?.[0].items.map(({ label }) => label);
}

beforeEach(() => jest.clearAllMocks());

test('crops a photo from the library, and returns a file without loading its content into memory', async () => {
  const file = { path: 'file:///cache/IMG_1.jpg', size: 5, mime: 'image/jpeg', width: 800, height: 800 };
  jest
    .mocked(openPicker)
    .mockImplementation(async (options) => ({ ...file, ...('includeBase64' in options && { data: 'AAAA' }) }) as never);
  expect(await choose('OPEN_LIBRARY')).toEqual(['Take Photo', 'Choose Photo']);
  expect(openPicker).toHaveBeenCalledWith(
    expect.objectContaining({ cropping: true, width: 800, compressImageMaxWidth: 1600, compressImageQuality: 0.8 }),
  );
  expect(onPick).toHaveBeenCalledWith({
    file: { name: 'IMG_1.jpg', size: 5, type: 'image/jpeg', uri: file.path },
    width: 800,
    height: 800,
  });
});

test('offers to delete an existing photo', async () => {
  expect(await choose('picture-delete', 'photo.jpg')).toEqual(['Take Photo', 'Choose Photo', 'Delete Photo']);
  expect(onDelete).toHaveBeenCalledTimes(1);
});

test.each([
  ['E_PICKER_CANCELLED', undefined],
  ['E_CAMERA_IS_NOT_AVAILABLE', 'There is no camera on this device.'],
  ['E_NO_CAMERA_PERMISSION', 'We need access to your camera. Please give permission to access your camera.'],
  [
    'E_NO_LIBRARY_PERMISSION',
    'We need access to your photo library. Please give permission to access your photo library.',
  ],
])('shows the alert for the picker error %s, and none if the user has cancelled', async (code, text) => {
  jest.mocked(openCamera).mockRejectedValue(Object.assign(new Error(), { code }));
  await choose('OPEN_CAMERA');
  expect(jest.mocked(showAlert).mock.calls.map(([alert]) => alert.text)).toEqual(text ? [text] : []);
  expect(onPick).not.toHaveBeenCalled();
});

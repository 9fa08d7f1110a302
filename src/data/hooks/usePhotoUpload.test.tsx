import { act, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { Text } from 'react-native';
import { tap } from '@/data/hooks/tapForTests';
import { showAlert, showConfirmation } from '@/platform/dialogs';
import { uploadFile } from '@/platform/files';
import { usePhotoUpload } from './usePhotoUpload';
import { useSubmit } from './useSubmit';

jest.mock('@/platform/files', () => ({ uploadFile: jest.fn() }));
jest.mock('@/platform/dialogs', () => ({ showConfirmation: jest.fn(), showAlert: jest.fn() }));

type Answer = { status: number; text: string };
const uploads: ((response: Answer) => void)[] = [];
const failures: ((error: Error) => void)[] = [];
const save = jest.fn();

const sent = { status: 204, text: '' };
const tooLarge = { status: 400, text: '<Code>EntityTooLarge</Code>\n<MaxSizeAllowed>10485760</MaxSizeAllowed>' };

/** Resolves the upload with this index. */
const response = (upload: number, result: Answer) => act(async () => uploads[upload]?.(result));

function Form() {
  const { uploadProps, getKey } = usePhotoUpload({
    photo: { key: 'stored', url: 'stored.jpg' },
    fetchTarget: async ({ type }) => ({ key: `key of ${type}`, uploadUrl: '/storage', uploadUrlFields: {} }),
  });
  const { submit, isSubmitting } = useSubmit(async () => save(await getKey()));
  const pick = (name: string) =>
    uploadProps.onPhotoUploadTap({ width: 1, height: 1, file: { name, type: name, uri: `${name}.jpg`, size: 1 } });
  return (
    <>
      <Text role="button" onPress={() => pick('first')}>
        Pick first
      </Text>
      <Text role="button" onPress={() => pick('second')}>
        Pick second
      </Text>
      <Text role="button" onPress={uploadProps.onPhotoDeleteTap}>
        Delete
      </Text>
      <Text role="button" onPress={submit}>
        Save
      </Text>
      <Text testID="shown">
        {[uploadProps.url, uploadProps.isLoading && 'uploading', isSubmitting && 'saving'].join()}
      </Text>
    </>
  );
}

const getShown = () => screen.getByTestId('shown').props.children.replace(/(,|false)+$/, '');

beforeEach(() => {
  uploads.length = 0;
  failures.length = 0;
  jest.clearAllMocks();
  jest.mocked(uploadFile).mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        uploads.push(resolve);
        failures.push(reject);
      }),
  );
  render(<Form />, { wrapper: ({ children }) => <IntlProvider locale="en">{children}</IntlProvider> });
});

test('saving waits for the upload, and runs only once', async () => {
  await tap('Pick first');
  await tap('Save');
  await tap('Save');
  expect(getShown()).toBe('first.jpg,uploading,saving');
  expect(save).not.toHaveBeenCalled();

  await response(0, sent);
  expect(save.mock.calls).toEqual([['key of first']]);
  expect(getShown()).toBe('first.jpg');
});

test('ignores an upload if the user has picked another photo or deleted it since', async () => {
  await tap('Pick first');
  await tap('Pick second');
  await response(1, sent);
  await response(0, tooLarge);
  expect(getShown()).toBe('second.jpg');
  await tap('Save');

  await tap('Pick first');
  await tap('Delete');
  await response(2, sent);
  expect(getShown()).toBe('');
  await tap('Save');
  expect(save.mock.calls).toEqual([['key of second'], [null]]);
  expect(showAlert).not.toHaveBeenCalled();
});

test('restores the previous photo and cancels saving when an upload fails', async () => {
  await tap('Pick first');
  await tap('Save');
  await response(0, tooLarge);
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(showAlert).toHaveBeenCalledWith(
    expect.objectContaining({ text: 'The file is too large. The maximum size is 10 MB.' }),
  );
  expect(save).not.toHaveBeenCalled();
  expect(getShown()).toBe('stored.jpg');

  await tap('Save');
  expect(save.mock.calls).toEqual([['stored']]);
});

test('asks whether to retry an upload when the connection fails', async () => {
  /** Returns a function that answers the question whether to retry. */
  const lose = async (upload: number) => {
    let answerQuestion: (isYes: boolean) => void = () => undefined;
    jest.mocked(showConfirmation).mockReturnValueOnce(
      new Promise((resolve) => {
        answerQuestion = resolve;
      }),
    );
    await act(async () => failures[upload]?.(new TypeError('Network request failed')));
    return (isYes: boolean) => act(async () => answerQuestion(isYes));
  };
  await tap('Pick first');
  await tap('Save');
  const answerFirst = await lose(0);
  await answerFirst(true);
  expect(getShown()).toBe('first.jpg,uploading,saving');
  await response(1, sent);
  expect(save.mock.calls).toEqual([['key of first']]);

  await tap('Pick second');
  const answerNext = await lose(2);
  await answerNext(false);
  expect(getShown()).toBe('first.jpg');
  expect(showAlert).not.toHaveBeenCalled();

  await tap('Pick second');
  await tap('Delete');
  await lose(3);
  expect(showConfirmation).toHaveBeenCalledTimes(2);
});

test.each([
  ['the new photo', sent, 'key of first', 0],
  ['the previous photo if the upload fails', tooLarge, 'stored', 1],
])('saves %s after the form has closed', async (_, result, key, alertCount) => {
  await tap('Pick first');
  await tap('Save');
  screen.unmount();
  await response(0, result);
  expect(save.mock.calls).toEqual([[key]]);
  expect(showAlert).toHaveBeenCalledTimes(alertCount);
});

import type { IntlShape } from 'react-intl';
import { alertError, getAlertErrorOptions } from '@/data/errors/errors';
import { getSafeFileName } from '@/data/records/files';
import { openFile } from '@/platform/files';
import { FileNotSavedError } from '@/platform/files/FileNotSavedError';
import { FILE_TIMEOUT } from './fetchApi';
import { fetchWithTimeout } from './fetchWithTimeout';

interface DownloadOptions {
  url: string;
  filename: string;
  intl: IntlShape;
  setIsLoading: (isLoading: boolean) => void;
  options?: RequestInit;
}

/** Shows errors as an alert instead of throwing them. */
export async function downloadAndOpenFile({
  url,
  filename,
  intl,
  setIsLoading,
  options,
}: DownloadOptions): Promise<void> {
  setIsLoading(true);
  try {
    const content = await fetchWithTimeout(url, { cache: 'no-store', ...options }, FILE_TIMEOUT, async (response) => {
      if (!response.ok) throw new Error(`The download has failed with status ${response.status}.`);
      const bytes = new Uint8Array(await response.arrayBuffer());
      // On Android, `fetch` resolves with a truncated body if the connection breaks.
      if (bytes.length < Number(response.headers.get('Content-Length')))
        throw new TypeError('The download is incomplete.');
      return bytes;
    });
    await openFile({ name: getSafeFileName(filename), content }).catch((error) =>
      alertError({
        text:
          error instanceof FileNotSavedError
            ? intl.formatMessage({
                defaultMessage: "Couldn't save the file. Make sure your device has free space.",
              })
            : intl.formatMessage({ defaultMessage: 'The file type is not supported by the system.' }),
      }),
    );
  } catch (error) {
    alertError(getAlertErrorOptions(error, intl));
  } finally {
    setIsLoading(false);
  }
}

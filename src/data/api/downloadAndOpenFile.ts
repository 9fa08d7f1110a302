import type { IntlShape } from 'react-intl';
import { alertError, getAlertErrorOptions } from '@/data/helpers/errors';
import { getSafeFileName } from '@/data/helpers/files';
import { openFile } from '@/platform/files';
import { NotStoredError } from '@/platform/files/NotStoredError';
import { FILE_TIME_LIMIT } from './fetchApi';
import { fetchInTime } from './fetchInTime';

interface Download {
  url: string;
  filename: string;
  intl: IntlShape;
  setIsLoading: (isLoading: boolean) => void;
  options?: RequestInit;
}

/** Shows errors as an alert instead of throwing them. */
export async function downloadAndOpenFile({ url, filename, intl, setIsLoading, options }: Download): Promise<void> {
  setIsLoading(true);
  try {
    const content = await fetchInTime(url, { cache: 'no-store', ...options }, FILE_TIME_LIMIT, async (response) => {
      if (!response.ok) throw new Error(`The download was refused with ${response.status}.`);
      const bytes = new Uint8Array(await response.arrayBuffer());
      // On Android, `fetch` resolves with a truncated body if the connection breaks.
      if (bytes.length < Number(response.headers.get('Content-Length'))) throw new TypeError('The download broke off.');
      return bytes;
    });
    await openFile({ name: getSafeFileName(filename), content }).catch((error) =>
      alertError({
        text:
          error instanceof NotStoredError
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

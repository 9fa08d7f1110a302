import { useIntl } from 'react-intl';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { usePersistor } from '../providers/PersistorProvider';
import { useOpenAppUpdate } from '../useOpenAppUpdate';

/**
 * Fallback for a screen that failed to render. Its button resets the persisted state and opens the app store, or only
 * retries in a kiosk.
 */
export function PageErrorBoundaryNative({ resetError }: { resetError: () => void }) {
  const intl = useIntl();
  const persistor = usePersistor();
  const openAppUpdate = useOpenAppUpdate();

  if (!openAppUpdate)
    return (
      <PageBodyError text={intl.formatMessage({ defaultMessage: "Couldn't show this page." })} onRetry={resetError} />
    );

  const update = async () => {
    // Delete the state first, because browsers reload the page in the next step.
    await persistor?.purge();
    await persistor?.flush();
    openAppUpdate();
    resetError();
  };

  return (
    <PageBodyError
      text={intl.formatMessage({
        id: 'page-error-crash-description-mobile',
        defaultMessage: 'The issue could be fixed already. Try updating the app.',
      })}
      button={
        <ButtonBigWrapper>
          <ButtonBigPrimary
            label={intl.formatMessage({ id: 'page-error-crash-action-mobile', defaultMessage: 'Update' })}
            onTap={update}
          />
        </ButtonBigWrapper>
      }
    />
  );
}

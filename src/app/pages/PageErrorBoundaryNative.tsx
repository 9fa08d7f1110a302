import { useIntl } from 'react-intl';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { usePersistor } from '../providers/PersistorProvider';
import { useOpenAppInStore } from '../useOpenAppInStore';

/** Stands in for a screen that could not be drawn. Its button also starts over with an empty store, or tries again. */
export function PageErrorBoundaryNative({ resetError }: { resetError: () => void }) {
  const intl = useIntl();
  const persistor = usePersistor();
  const openAppInStore = useOpenAppInStore();

  if (!openAppInStore)
    return (
      <PageBodyError text={intl.formatMessage({ defaultMessage: "Couldn't show this page." })} onRetry={resetError} />
    );

  const update = async () => {
    // First of all: a browser loads the page anew, and would find what is still stored.
    await persistor?.purge();
    await persistor?.flush();
    openAppInStore();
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

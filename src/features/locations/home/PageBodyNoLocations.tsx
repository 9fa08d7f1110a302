import { useIntl } from 'react-intl';
import type { ApiError } from '@/data/api/apiError';
import { useSelectorNetwork } from '@/data/selectors/network';
import { useSelectorUserRef } from '@/data/selectors/user';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoginRequired } from '@/ui/pages/PageBodyLoginRequired';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { useHomeColors } from './useHomeColors';
import { useRequestToJoinButton } from './useRequestToJoinButton';

interface PageBodyNoLocationsProps {
  error?: ApiError;
  onRetry: () => void;
}

/** Shown on the home page if there are no locations: an error, a sign-in button, or how to join a location. */
export function PageBodyNoLocations({ error, onRetry }: PageBodyNoLocationsProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const { onPage, button } = useHomeColors();
  const userRef = useSelectorUserRef();
  const { title: networkTitle } = useSelectorNetwork();
  const requestToJoin = useRequestToJoinButton();
  const colors = { titleColor: onPage, textColor: onPage };

  if (error)
    return (
      <PageBodyError
        {...colors}
        buttonColors={button}
        error={error}
        connectionErrorText={intl.formatMessage({
          id: 'suite-page-organizations-my-main-get-failure',
          defaultMessage: "Couldn't show locations. Check the internet and try again.",
        })}
        onRetry={onRetry}
      />
    );

  if (!userRef)
    return (
      <PageBodyLoginRequired
        {...colors}
        buttonColors={button}
        image={<MaterialIcon name="waving-hand" size={60} color={onPage ?? theme.primary} />}
        title={intl.formatMessage({ defaultMessage: 'Welcome to {networkTitle}' }, { networkTitle })}
        text={intl.formatMessage({ defaultMessage: 'Please authenticate to access locations.' })}
      />
    );

  return (
    <PageBodyNoData
      {...colors}
      title={intl.formatMessage({
        id: 'suite-page-organizations-my-main-no-coworkings-title',
        defaultMessage: "Let's get started",
      })}
      text={
        requestToJoin
          ? undefined
          : intl.formatMessage({
              defaultMessage: 'To join a location, you need an invitation. Ask an administrator to invite you.',
            })
      }
      button={
        requestToJoin && (
          <ButtonBigWrapper>
            <ButtonBigPrimary {...requestToJoin} {...button} />
          </ButtonBigWrapper>
        )
      }
    />
  );
}

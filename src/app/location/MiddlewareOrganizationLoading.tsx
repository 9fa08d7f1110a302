import { StackActions, useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { useSelectorOrganizationByIdInRoute } from '@/data/selectors/organizations';
import { useAppDispatch } from '@/data/store/hooks';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyErrorNotFound } from '@/ui/pages/PageBodyErrorNotFound';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';

/** Draws a page once its location is in the store, and says so when there is no such location. */
export function MiddlewareOrganizationLoading({ children }: { children: ReactNode }) {
  const { organizationId } = useRoute().params as { organizationId: string };
  const intl = useIntl();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const hasOrganization = Boolean(useSelectorOrganizationByIdInRoute());
  const [isLoading, setIsLoading] = useState(!hasOrganization);

  useEffect(() => {
    if (hasOrganization) return;
    // Whatever went wrong, there is no location to show; the page below says so.
    dispatch(fetchOrganizationGet({ organizationId }))
      .catch(() => undefined)
      .finally(() => setIsLoading(false));
  }, []);

  if (hasOrganization) return children;
  return (
    <>
      <HeaderForPages />
      {isLoading ? (
        <PageBodyLoading />
      ) : (
        <PageBodyErrorNotFound
          text={intl.formatMessage({
            id: 'suite-page-error-not-found-description',
            defaultMessage: "We couldn't find the page you were looking for.",
          })}
          onReturnToHomeTap={() => navigation.dispatch(StackActions.popToTop())}
        />
      )}
    </>
  );
}

import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { hasMembershipVisibilityAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { type LoadState, useLoad } from '@/data/hooks/useLoad';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { useShareButton } from '@/ui/headers/useShareButton';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import type { CatalogDefinition } from '../catalog';

interface CatalogItemPageProps<Item extends CatalogItem> {
  catalog: CatalogDefinition<Item>;
  itemId: string;
  children: (item: Item, load: LoadState) => ReactNode;
}

/** The page of a benefit or product. Administrators can edit and delete it here. */
export function CatalogItemPage<Item extends CatalogItem>({ catalog, itemId, children }: CatalogItemPageProps<Item>) {
  const { calls, events, links, selectors, texts } = catalog;
  useTrackAmplitudePageOpenEvent(events.item);
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const getShareButton = useShareButton();
  const { organization, isAdmin, roleType, userRef } = useOrganizationContext();
  const load = useLoad(calls.get, { id: itemId });
  const item = useAppSelector((state) =>
    selectors
      .selectItems(state)
      .find(({ id, organizationRef }) => id === itemId && organizationRef === organization.id),
  );
  const { submit: confirmAndDelete, isSubmitting: isDeleting } = useConfirmedSubmit(
    {
      title: intl.formatMessage(texts.deleteTitle),
      subject: item?.title,
      text: intl.formatMessage(texts.deleteText),
    },
    () => dispatch(calls.delete({ id: itemId })),
    useCloseScreen(),
  );

  const hasFeatureAccess = catalog.hasAccess(roleType, organization);
  const buttons: HeaderButton[] = [];
  if (hasFeatureAccess && item) {
    buttons.push(
      getShareButton({
        href: links.item(organization.id, itemId),
        eventName: events.share,
        ids: catalog.getIds(organization.id, itemId),
      }),
    );
    if (isAdmin)
      buttons.push(
        {
          label: intl.formatMessage({ defaultMessage: 'Delete' }),
          showInContextMenu: true,
          isDestructive: true,
          enabled: !isDeleting,
          onTap: confirmAndDelete,
        },
        {
          label: intl.formatMessage({ defaultMessage: 'Edit' }),
          showInContextMenu: true,
          // Wait for the latest version, because the stored item may have been fetched for a user who sees fewer
          // fields.
          enabled: !isDeleting && !load.isLoading && !load.isRefreshing && !load.error,
          onTap: () => catalog.openEdit(navigation, { organization, item }),
        },
      );
  }

  const getBody = () => {
    if (isDeleting) return <PageBodyLoading />;
    if (!hasFeatureAccess && userRef && texts.closed) return <PageBodyError text={intl.formatMessage(texts.closed)} />;
    return (
      <PageLoadGate
        load={load}
        // For an item that the user can't see, the server returns little more than its `visibilityType`.
        record={item?.applicationType ? item : undefined}
        hasAccess={hasFeatureAccess && (!item || hasMembershipVisibilityAccess(roleType, item.visibilityType))}
        notFoundText={intl.formatMessage(texts.itemMissing)}
        connectionErrorText={intl.formatMessage(texts.itemFailed)}
      >
        {(shown) => children(shown, load)}
      </PageLoadGate>
    );
  };

  return (
    <>
      <HeaderForPages titleText={hasFeatureAccess ? item?.title : undefined} rightButtons={buttons} />
      {getBody()}
    </>
  );
}

import { useIntl } from 'react-intl';
import { hasMembershipRoleVisitorsAccess } from '@/data/access/access';
import { isNotFoundError } from '@/data/api/apiError';
import { SilentError } from '@/data/api/silentError';
import { alertSuccess } from '@/data/errors/errors';
import { isStringFilled } from '@/data/forms/validation';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { usePolling } from '@/data/hooks/usePolling';
import { useSelectorVisitInRoute } from '@/data/selectors/visitors';
import { useAppDispatch } from '@/data/store/hooks';
import { formatName } from '@/data/texts/names';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { getPageEditButton } from '@/ui/headers/headerButtons';
import type { PageProps } from '@/ui/navigation/createScreen';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalSmall } from '@/ui/text/TextUniversalSmall';
import { fetchVisitCancel } from '../api/fetchVisitCancel';
import { fetchVisitGet } from '../api/fetchVisitGet';
import { getUserHasVisitCancelPermission, getUserHasVisitEditPermission } from '../rules/visits';
import { SectionHostOfVisit } from '../sections/SectionHost';
import { SectionsVisit } from '../sections/SectionsVisit';
import { SectionVisitor } from '../sections/SectionVisitor';

type Props = PageProps<'/suite/organizations/:organizationId/visitors/:visitId'>;

/** A visit, which its host, its visitor and administrators can see. */
export default function PageOrganizationVisitorsVisitMain({ route }: Props) {
  const { organizationId, visitId } = route.params;
  const intl = useIntl();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const { isAdmin, organization, roleType, userRef } = useOrganizationContext();
  const visit = useSelectorVisitInRoute();
  // Poll the visit, because the host may have the page open when the visitor checks in.
  const { refresh, ...load } = usePolling(fetchVisitGet, { visitId });

  const { submit: cancel, isSubmitting: isCanceling } = useConfirmedSubmit(
    {
      title: intl.formatMessage({ defaultMessage: 'Cancel Visit' }),
      subject: formatName(visit?.visitorName, visit?.visitorSurname),
      text: intl.formatMessage({
        defaultMessage: 'Are you sure you want to cancel this visit? This action is irreversible.',
      }),
    },
    async () => {
      try {
        await dispatch(fetchVisitCancel({ visitId }));
      } catch (error) {
        // The visit was already cancelled, as the page shows.
        throw isNotFoundError(error) ? new SilentError() : error;
      }
    },
    () => {
      alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Visit canceled.' }) });
      close();
    },
  );

  const viewed = { membershipIsAdmin: isAdmin, userRef, visit };
  const canEdit = getUserHasVisitEditPermission(viewed);
  const isInvolved = !visit || canEdit || visit.userRefVisitor === userRef;
  const hasAccess = Boolean(userRef) && isInvolved;

  const buttonEdit = getPageEditButton({
    intl,
    enabled: !isCanceling,
    onTap: () =>
      visit && navigation.navigate('ModalOrganizationVisitEdit', { visit, timezoneId: organization.timezoneId }),
  });
  const buttonCancel = {
    label: intl.formatMessage({ id: 'cancel-visit-button', defaultMessage: 'Cancel' }),
    enabled: !isCanceling,
    showInContextMenu: true,
    onTap: cancel,
  };

  return (
    <>
      <HeaderForPages
        rightButtons={[
          ...(hasAccess && getUserHasVisitCancelPermission(viewed) ? [buttonCancel] : []),
          ...(hasAccess && canEdit && hasMembershipRoleVisitorsAccess(roleType, organization) ? [buttonEdit] : []),
        ]}
      />
      {isCanceling ? (
        <PageBodyLoading />
      ) : (
        <PageLoadGate
          load={{ ...load, reload: refresh }}
          record={visit}
          hasAccess={hasAccess}
          notFoundText={intl.formatMessage({ defaultMessage: 'This visit may not exist.' })}
          notFoundReturnHref={getPageLink('/suite/organizations/:organizationId/visitors', { organizationId })}
        >
          {(shown) => (
            <PageBodyScrollView>
              <SectionVisitor visitor={shown} chat={{ userId: shown.userRefVisitor }} />
              <SectionsVisit visit={shown} organization={organization} />
              {isAdmin && isStringFilled(shown.comment) && (
                <SectionGroup>
                  <TextUniversalSmall>{shown.comment}</TextUniversalSmall>
                </SectionGroup>
              )}
              <SectionHostOfVisit visit={shown} />
            </PageBodyScrollView>
          )}
        </PageLoadGate>
      )}
    </>
  );
}

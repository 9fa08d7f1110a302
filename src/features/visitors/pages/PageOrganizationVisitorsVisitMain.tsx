import { useIntl } from 'react-intl';
import { isGone } from '@/data/api/apiError';
import { SilentError } from '@/data/api/silentError';
import { hasMembershipRoleVisitorsAccess } from '@/data/helpers/access';
import { alertSuccess } from '@/data/helpers/errors';
import { formatName } from '@/data/helpers/names';
import { isStringFilled } from '@/data/helpers/validation';
import { usePlace } from '@/data/hooks/place';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { useRepeatedCall } from '@/data/hooks/useRepeatedCall';
import { useSelectorVisitInRoute } from '@/data/selectors/visitors';
import { useAppDispatch } from '@/data/store/hooks';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { getPageEditButton } from '@/ui/headers/headerButtons';
import { pageLink } from '@/ui/navigation/pageLink';
import type { PageProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLadder } from '@/ui/pages/PageLadder';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalSmall } from '@/ui/text/TextUniversalSmall';
import { fetchVisitCancel } from '../api/fetchVisitCancel';
import { fetchVisitGet } from '../api/fetchVisitGet';
import { getUserHasVisitCancelPermission, getUserHasVisitEditPermission } from '../rules/visits';
import { SectionHostOfVisit } from '../sections/SectionHost';
import { SectionsVisit } from '../sections/SectionsVisit';
import { SectionVisitor } from '../sections/SectionVisitor';

type Props = PageProps<'/suite/organizations/:organizationId/visitors/:visitId'>;

/** One visit, for its host, its visitor and the administrators. */
export default function PageOrganizationVisitorsVisitMain({ route }: Props) {
  const { organizationId, visitId } = route.params;
  const intl = useIntl();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const { isAdmin, organization, roleType, userRef } = usePlace();
  const visit = useSelectorVisitInRoute();
  // The host may be looking at it when the visitor checks in.
  const { refresh, ...load } = useRepeatedCall(fetchVisitGet, { visitId });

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
        // Somebody else was faster: the page says that the visit is gone.
        throw isGone(error) ? new SilentError() : error;
      }
    },
    () => {
      alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Visit canceled.' }) });
      close();
    },
  );

  const viewed = { membershipIsAdmin: isAdmin, userRef, visit };
  const isKept = getUserHasVisitEditPermission(viewed);
  const isInvolved = !visit || isKept || visit.userRefVisitor === userRef;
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
          ...(hasAccess && isKept && hasMembershipRoleVisitorsAccess(roleType, organization) ? [buttonEdit] : []),
        ]}
      />
      {isCanceling ? (
        <PageBodyLoading />
      ) : (
        <PageLadder
          load={{ ...load, isRefreshing: false, reload: refresh }}
          record={visit}
          hasAccess={hasAccess}
          missingText={intl.formatMessage({ defaultMessage: 'This visit may not exist.' })}
          missingHref={pageLink('/suite/organizations/:organizationId/visitors', { organizationId })}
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
        </PageLadder>
      )}
    </>
  );
}

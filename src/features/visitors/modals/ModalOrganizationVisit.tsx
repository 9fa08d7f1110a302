import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { usePageResponse } from '@/data/hooks/usePageResponse';
import type { Visit } from '@/data/records/visit';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { ActionLinkPrimaryAddress } from '@/ui/contacts/ActionLinkPrimaryAddress';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchVisitGet } from '../api/fetchVisitGet';
import { SectionHost } from '../sections/SectionHost';
import { SectionsVisit } from '../sections/SectionsVisit';

/** The details of a visit for its visitor or host: the address, the date and the check-in code. */
function ModalOrganizationVisit({ route }: ModalProps<{ visit: Visit }>) {
  useTrackAmplitudePageOpenEvent('Visit Details Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const userRef = useSelectorUserRef();
  const { visit: listed } = route.params;
  const visitId = listed.id;
  const load = usePageResponse(async () => (await dispatch(fetchVisitGet({ visitId }))).payload.visit, { visitId });

  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'Visit' })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <PageLoadGate
        load={{ ...load, isRefreshing: false }}
        record={load.response ?? listed}
        connectionErrorText={intl.formatMessage({ defaultMessage: 'Something went wrong. Check internet connection.' })}
      >
        {(visit) => {
          const { title, address, timezoneId = '' } = visit.organization ?? {};
          return (
            <PageBodyScrollView>
              <SectionGroup header={title} headerIsLarge>
                {address && <ActionLinkPrimaryAddress address={address} />}
              </SectionGroup>
              <SectionsVisit visit={visit} organization={{ timezoneId }} />
              {visit.userHost && visit.userHost.id !== userRef && <SectionHost host={visit.userHost} />}
            </PageBodyScrollView>
          );
        }}
      </PageLoadGate>
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationVisit);

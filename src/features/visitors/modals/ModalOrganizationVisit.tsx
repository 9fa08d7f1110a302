import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { ActionLinkPrimaryAddress } from '@/ui/contacts/ActionLinkPrimaryAddress';
import { ModalRecord } from '@/ui/modals/ModalRecord';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchVisitGet } from '../api/fetchVisitGet';
import { SectionHost } from '../sections/SectionHost';
import { SectionsVisit } from '../sections/SectionsVisit';

/** The details of a visit for its visitor or host: the address, the date and the check-in code. */
function ModalOrganizationVisit({ route }: ModalProps<{ visitId: string }>) {
  useTrackAmplitudePageOpenEvent('Visit Details Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  return (
    <ModalRecord
      title={intl.formatMessage({ defaultMessage: 'Visit' })}
      recordId={route.params.visitId}
      fetchRecord={async (visitId) => (await dispatch(fetchVisitGet({ visitId }))).payload.visit}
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
    </ModalRecord>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationVisit);

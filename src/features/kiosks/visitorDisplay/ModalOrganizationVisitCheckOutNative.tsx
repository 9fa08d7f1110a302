import { useIntl } from 'react-intl';
import { EXCEPTION_VISIT_ALREADY_CHECKED_OUT } from '@/data/api/exceptions';
import type { Visit } from '@/data/records/visit';
import { getVisitDuration } from '@/features/visitors/rules/visits';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { fetchVisitCheckOut } from '../api/visitCodes';
import { ModalVisitCode } from './ModalVisitCode';

export default function ModalOrganizationVisitCheckOutNative({ route }: ModalProps<{ organizationId: string }>) {
  const intl = useIntl();
  const getText = (visit: Visit) =>
    intl.formatMessage({ defaultMessage: 'Visit duration {duration}.' }, { duration: getVisitDuration(intl, visit) });
  return (
    <ModalVisitCode
      organizationId={route.params.organizationId}
      title={intl.formatMessage({ id: 'check-out-visit-title', defaultMessage: 'Check Out' })}
      eventName="Visit Check Out Opened"
      fetchVisit={fetchVisitCheckOut}
      getSuccess={(visit) => ({
        largeTitle: intl.formatMessage(
          { defaultMessage: "You're good to go, {visitorName}" },
          { visitorName: visit.visitorName },
        ),
        text: getText(visit),
      })}
      alreadyDoneType={EXCEPTION_VISIT_ALREADY_CHECKED_OUT}
      getAlreadyDone={(visit) => ({
        largeTitle: intl.formatMessage(
          { defaultMessage: "You're already checked out, {visitorName}" },
          { visitorName: visit.visitorName },
        ),
        text: getText(visit),
      })}
    />
  );
}

import { useIntl } from 'react-intl';
import { EXCEPTION_VISIT_ALREADY_CHECKED_IN } from '@/data/api/exceptions';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { fetchVisitCheckIn } from '../api/visitCodes';
import { ModalVisitCode } from './ModalVisitCode';

export default function ModalOrganizationVisitCheckInNative({ route }: ModalProps<{ organizationId: string }>) {
  const intl = useIntl();
  return (
    <ModalVisitCode
      organizationId={route.params.organizationId}
      title={intl.formatMessage({ id: 'check-in-visit-title', defaultMessage: 'Check In' })}
      eventName="Visit Check In Opened"
      fetchVisit={fetchVisitCheckIn}
      getSuccess={({ userHost, visitorName }) => ({
        largeTitle: intl.formatMessage({ defaultMessage: 'Your check-in is complete, {visitorName}' }, { visitorName }),
        text:
          userHost?.name &&
          intl.formatMessage(
            { defaultMessage: "We've notified {hostName} of your arrival. Enjoy your visit!" },
            { hostName: userHost.name },
          ),
      })}
      alreadyDoneType={EXCEPTION_VISIT_ALREADY_CHECKED_IN}
      getAlreadyDone={({ visitorName }) => ({
        largeTitle: intl.formatMessage({ defaultMessage: "You're already checked in, {visitorName}" }, { visitorName }),
      })}
    />
  );
}

import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { EXCEPTION_VISIT_NOT_CHECKED_IN } from '@/data/api/exceptions';
import { alertError, getAlertErrorOptions } from '@/data/errors/errors';
import { sendWithRetry } from '@/data/errors/sendWithRetry';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Visit } from '@/data/records/visit';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { OTPTextView } from '@/ui/inputs/OTPTextView';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import type { VisitCode } from '../api/visitCodes';
import { KioskResult } from './KioskResult';

const CODE_LENGTH = 6;

interface VisitCodeResult {
  largeTitle: string;
  text?: string;
}

interface ModalVisitCodeProps {
  organizationId: string;
  title: string;
  eventName: string;
  fetchVisit: (code: VisitCode) => Promise<Visit>;
  getSuccess: (visit: Visit) => VisitCodeResult;
  /** Type of the error response if the visitor has already checked in or out. It is shown as a success. */
  alreadyDoneType: string;
  getAlreadyDone: (visit: Visit) => VisitCodeResult;
}

/** Field for the code that a visitor has received by email. Submits it once it is complete. */
export function ModalVisitCode({
  organizationId,
  title,
  eventName,
  fetchVisit,
  getSuccess,
  alreadyDoneType,
  getAlreadyDone,
}: ModalVisitCodeProps) {
  useTrackAmplitudePageOpenEvent(eventName);
  const intl = useIntl();
  const close = useCloseScreen();
  const [isValid, setValid] = useState(true);
  const [result, setResult] = useState<VisitCodeResult>();

  const { submit, isSubmitting } = useSubmit(
    (code: string) => sendWithRetry(intl, () => fetchVisit({ code, organizationId })),
    {
      onSuccess: (visit) => setResult(getSuccess(visit)),
      onInputRejected: (refusal) => {
        const { type, visit } = refusal;
        if (type === alreadyDoneType && visit) setResult(getAlreadyDone(visit as Visit));
        // The code is valid, but the visitor hasn't checked in yet.
        else if (type === EXCEPTION_VISIT_NOT_CHECKED_IN) alertError(getAlertErrorOptions(refusal, intl));
        else setValid(false);
      },
    },
  );

  return (
    <>
      <HeaderForModals titleText={title} leftButtons={[getModalCloseButton({ intl, onTap: close })]} />
      {result ? (
        <KioskResult {...result} />
      ) : (
        <PageBodyScrollView contentContainerStyle={styles.content}>
          <OTPTextView
            codeMaxLength={CODE_LENGTH}
            isLoading={isSubmitting}
            isValid={isValid}
            onCodeChange={(code) => {
              setValid(true);
              if (code.length === CODE_LENGTH) submit(code);
            }}
          />
        </PageBodyScrollView>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});

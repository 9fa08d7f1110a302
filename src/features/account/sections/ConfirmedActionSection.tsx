import { useIntl } from 'react-intl';
import { useSubmit } from '@/data/hooks/useSubmit';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { alertConfirmation } from '@/ui/device/alertConfirmation';
import { SectionGroup } from '@/ui/sections/SectionGroup';

interface ConfirmedActionSectionProps {
  header: string;
  footer: string;
  /** On the button. */
  label: string;
  question: { title: string; text: string };
  action: () => Promise<void>;
}

/** A button for something that can't be taken back, so that it asks first. */
export function ConfirmedActionSection({ header, footer, label, question, action }: ConfirmedActionSectionProps) {
  const intl = useIntl();
  const { submit, isSubmitting } = useSubmit(action);

  const ask = () =>
    alertConfirmation({
      ...question,
      buttonNoLabel: intl.formatMessage({ defaultMessage: 'Cancel' }),
      buttonYesLabel: intl.formatMessage({ defaultMessage: 'OK' }),
      onButtonYesPress: submit,
    });

  return (
    <SectionGroup header={header} footer={footer}>
      <ButtonsRowColumn>
        <ButtonFullListItem typeAndroid="outlined" label={label} isDisabled={isSubmitting} onTap={ask} />
      </ButtonsRowColumn>
    </SectionGroup>
  );
}

import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { SectionGroup } from '@/ui/sections/SectionGroup';

interface SectionConfirmedActionProps {
  header: string;
  footer: string;
  /** Label of the button. */
  label: string;
  confirmation: { title: string; text: string };
  action: () => Promise<void>;
}

/** A button for an irreversible action, which asks for confirmation first. */
export function SectionConfirmedAction({ header, footer, label, confirmation, action }: SectionConfirmedActionProps) {
  const { submit, isSubmitting } = useConfirmedSubmit(confirmation, action);
  return (
    <SectionGroup header={header} footer={footer}>
      <ButtonsRowColumn>
        <ButtonFullListItem
          typeAndroid="outlined"
          label={label}
          isDisabled={isSubmitting}
          isLoading={isSubmitting}
          onTap={submit}
        />
      </ButtonsRowColumn>
    </SectionGroup>
  );
}

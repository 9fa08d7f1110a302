import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { SectionGroup } from './SectionGroup';

interface SectionDestructiveButtonProps {
  label: string;
  isDisabled?: boolean;
  onTap: () => void;
}

/** Deletes, cancels or disconnects what the form or page above it is about. */
export function SectionDestructiveButton(props: SectionDestructiveButtonProps) {
  return (
    <SectionGroup>
      <ButtonsRowColumn>
        <ButtonFullListItem {...props} typeAndroid="outlined" />
      </ButtonsRowColumn>
    </SectionGroup>
  );
}

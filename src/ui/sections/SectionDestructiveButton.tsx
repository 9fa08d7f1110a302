import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { SectionGroup } from './SectionGroup';

interface SectionDestructiveButtonProps {
  label: string;
  onTap: () => void;
}

/** Button that deletes, cancels or disconnects the record of a form or page. */
export function SectionDestructiveButton(props: SectionDestructiveButtonProps) {
  return (
    <SectionGroup>
      <ButtonsRowColumn>
        <ButtonFullListItem {...props} typeAndroid="outlined" />
      </ButtonsRowColumn>
    </SectionGroup>
  );
}

import { useSubmit } from '@/data/hooks/useSubmit';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { SectionGroup, type SectionGroupProps } from '@/ui/sections/SectionGroup';

interface SectionMembershipStatusProps extends Pick<SectionGroupProps, 'header' | 'footer' | 'footerError'> {
  /** Label of the button. If it is undefined, there is no button. */
  label: string | undefined;
  onTap: () => Promise<unknown>;
}

/** Explains why a company or member isn't part of the location (yet), with a button to change that. */
export function SectionMembershipStatus({ label, onTap, ...status }: SectionMembershipStatusProps) {
  const { submit, isSubmitting } = useSubmit(onTap);
  return (
    <>
      <SectionGroup {...status} hideMarginBottom={label !== undefined} />
      {label && (
        <SectionGroup>
          <ButtonsRowColumn>
            <ButtonFullListItem label={label} isDisabled={isSubmitting} isLoading={isSubmitting} onTap={submit} />
          </ButtonsRowColumn>
        </SectionGroup>
      )}
    </>
  );
}

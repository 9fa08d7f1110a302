import { useSubmit } from '@/data/hooks/useSubmit';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { SectionGroup, type SectionGroupProps } from '@/ui/sections/SectionGroup';

interface SectionMembershipStatusProps extends Pick<SectionGroupProps, 'header' | 'footer' | 'footerError'> {
  /** Of the button that changes it; there is none without. */
  label: string | undefined;
  onTap: () => Promise<unknown>;
}

/** Tells that a company or a member is not, or not yet, a part of the location, and offers the way in. */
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

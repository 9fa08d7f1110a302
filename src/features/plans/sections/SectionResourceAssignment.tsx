import { useIntl } from 'react-intl';
import type { LoadState } from '@/data/hooks/useLoad';
import { Multiselect } from '@/ui/inputs/Multiselect';
import { SectionLoadStatus } from '@/ui/sections/SectionLoadStatus';

interface Resource {
  id: string;
  title: string;
}

export interface AssignmentProps {
  selected: Resource[];
  onSelect: (resources: Resource[]) => void;
}

interface SectionResourceAssignmentProps extends AssignmentProps {
  /** All rooms or desks of the location. */
  resources: Resource[];
  load: LoadState;
  header: string;
  footer: string;
  labelTitle: string;
}

/** Selects the rooms or desks that are assigned to a company. */
export function SectionResourceAssignment({
  resources,
  load,
  selected,
  onSelect,
  ...texts
}: SectionResourceAssignmentProps) {
  const intl = useIntl();
  const isOffered = ({ id }: Resource) => resources.some((resource) => resource.id === id);
  const isIncomplete = load.isLoading || load.error !== undefined;
  const areMissing = isIncomplete && resources.length === 0;
  // Resources that are not loaded yet stay assigned. Deleted ones don't.
  const kept = isIncomplete ? selected.filter((resource) => !isOffered(resource)) : [];
  return (
    <>
      <Multiselect
        {...texts}
        isDisabled={areMissing}
        labelSelectNative={intl.formatMessage({ defaultMessage: 'Select' })}
        items={resources.map(({ id, title }) => ({ id, label: title }))}
        itemsIdsSelected={selected.map(({ id }) => id)}
        onItemsSelect={({ itemsIdsSelected }) => {
          const picked = resources.filter(({ id }) => itemsIdsSelected.includes(id));
          onSelect([...picked.map(({ id, title }) => ({ id, title })), ...kept]);
        }}
      />
      {areMissing && load.error && <SectionLoadStatus load={load} />}
    </>
  );
}

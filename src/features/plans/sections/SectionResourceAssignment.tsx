import { useIntl } from 'react-intl';
import type { Load } from '@/data/hooks/useLoad';
import { Multiselect } from '@/ui/inputs/Multiselect';

interface Resource {
  id: string;
  title: string;
}

export interface AssignmentProps {
  selected: Resource[];
  onSelect: (resources: Resource[]) => void;
}

interface SectionResourceAssignmentProps extends AssignmentProps {
  /** What the location has. */
  resources: Resource[];
  load: Load;
  header: string;
  footer: string;
  labelTitle: string;
}

/** The rooms, or the desks, that a company has to itself. */
export function SectionResourceAssignment({
  resources,
  load: { error, isLoading },
  selected,
  onSelect,
  ...texts
}: SectionResourceAssignmentProps) {
  const intl = useIntl();
  const isOffered = ({ id }: Resource) => resources.some((resource) => resource.id === id);
  // What can't be offered yet stays assigned; what is gone doesn't.
  const kept = isLoading || error ? selected.filter((resource) => !isOffered(resource)) : [];
  return (
    <Multiselect
      {...texts}
      labelSelectNative={intl.formatMessage({ defaultMessage: 'Select' })}
      items={resources.map(({ id, title }) => ({ id, label: title }))}
      itemsIdsSelected={selected.map(({ id }) => id)}
      onItemsSelect={({ itemsIdsSelected }) => {
        const picked = resources.filter(({ id }) => itemsIdsSelected.includes(id));
        onSelect([...picked.map(({ id, title }) => ({ id, title })), ...kept]);
      }}
    />
  );
}

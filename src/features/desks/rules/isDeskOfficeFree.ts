import { DESK_TYPE_OFFICE, type Desk } from '@/data/records/desk';

/** An office that no company has yet. */
export const isDeskOfficeFree = ({ companies, type }: Pick<Desk, 'companies' | 'type'>) =>
  type === DESK_TYPE_OFFICE && !companies?.length;

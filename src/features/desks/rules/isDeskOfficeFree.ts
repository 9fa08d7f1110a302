import { DESK_TYPE_OFFICE, type Desk } from '@/data/records/desk';

/** Whether a desk is an office that isn't assigned to a company. */
export const isDeskOfficeFree = ({ companies, type }: Pick<Desk, 'companies' | 'type'>) =>
  type === DESK_TYPE_OFFICE && !companies?.length;

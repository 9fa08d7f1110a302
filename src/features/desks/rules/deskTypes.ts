import {
  DESK_TYPE_DEDICATED_DESK,
  DESK_TYPE_HOT_DESK,
  DESK_TYPE_OFFICE,
  DESK_TYPES_ARRAY,
  type DeskType,
} from '@/data/records/desk';

/** Parses the desk types in the URL. Defaults to all types. */
export function getDeskTypesFromQuerystring(text: string | undefined): DeskType[] {
  const names = text?.split(',');
  return DESK_TYPES_ARRAY.filter((type) => !names || names.includes(type));
}

export const getDeskTypesQueryString = (types: DeskType[]) =>
  [DESK_TYPE_DEDICATED_DESK, DESK_TYPE_HOT_DESK, DESK_TYPE_OFFICE]
    .filter((type) => types.includes(type as DeskType))
    .join(',');

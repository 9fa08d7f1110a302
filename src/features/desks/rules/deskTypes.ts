import {
  DESK_TYPE_DEDICATED_DESK,
  DESK_TYPE_HOT_DESK,
  DESK_TYPE_OFFICE,
  DESK_TYPES_ARRAY,
  type DeskType,
} from '@/data/records/desk';

/** The types that a link asks for: all, unless it names some. */
export function getDeskTypesFromQuerystring(text: string | undefined): DeskType[] {
  const names = text?.split(',');
  return DESK_TYPES_ARRAY.filter((type) => !names || names.includes(type));
}

export const getDeskTypesQueryString = (types: DeskType[]) =>
  [DESK_TYPE_DEDICATED_DESK, DESK_TYPE_HOT_DESK, DESK_TYPE_OFFICE]
    .filter((type) => types.includes(type as DeskType))
    .join(',');

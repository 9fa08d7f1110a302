import { SectionHeader, type SectionHeaderProps } from './SectionHeader';

/** The title of a group, lined up with rows that have a left icon. */
export function SectionGroupHeader(props: SectionHeaderProps) {
  return <SectionHeader isPaddingLeftAndroid {...props} />;
}

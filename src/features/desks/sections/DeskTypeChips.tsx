import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { DESK_TYPES_ARRAY, type Desk, type DeskType } from '@/data/records/desk';
import { getDeskTypeLabel } from '@/data/records/resources';
import { Chip } from './Chip';

interface DeskTypeChipsProps {
  desks: Desk[];
  types: DeskType[];
  onChange: (types: DeskType[]) => void;
}

/** Filter for the types of desks. Hidden if there is only one type. */
export function DeskTypeChips({ desks, types, onChange }: DeskTypeChipsProps) {
  const intl = useIntl();
  const offered = DESK_TYPES_ARRAY.filter((offeredType) => desks.some(({ type }) => type === offeredType));
  if (offered.length < 2) return null;
  return (
    <View style={styles.container}>
      {offered.map((type) => (
        <Chip
          key={type}
          label={getDeskTypeLabel(intl, type) ?? ''}
          isChecked={types.includes(type)}
          onTap={(isChecked) => onChange(isChecked ? [...types, type] : types.filter((each) => each !== type))}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8, padding: 8 },
});

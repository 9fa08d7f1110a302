import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import {
  TICKET_STATUS_IN_PROGRESS,
  TICKET_STATUS_NEW,
  TICKET_STATUS_SOLVED,
  type TicketStatusType,
} from '@/data/records/ticket';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { getColorWithOpacity } from '@/ui/theme/getColorWithOpacity';
import { type StateColorName, stateColors } from '@/ui/theme/stateColors';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getTicketStatusTranslated } from '../rules/ticketLabels';

const statusColorNames: Partial<Record<TicketStatusType, StateColorName>> = {
  [TICKET_STATUS_NEW]: 'warning',
  [TICKET_STATUS_IN_PROGRESS]: 'progress',
  [TICKET_STATUS_SOLVED]: 'success',
};

/** The status of a ticket as a coloured label. */
export function TicketStatus({ status }: { status: TicketStatusType }) {
  const theme = useThemeNative();
  const label = getTicketStatusTranslated(useIntl(), status);
  if (!label) return null;

  const state = statusColorNames[status];
  const colors = state
    ? { dot: stateColors[state], fill: getColorWithOpacity(stateColors[state], 0.15), color: theme[`${state}Text`] }
    : { dot: theme.onSurface38, fill: theme.onSurface12, color: theme.onSurfaceVariant };
  return (
    <View style={[styles.pill, { backgroundColor: colors.fill }]}>
      <View style={[styles.bullet, { backgroundColor: colors.dot }]} />
      <Text numberOfLines={1} style={[fontMaterialStyles.textAppearanceBodySmall, { color: colors.color }]}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    minHeight: 20,
    paddingHorizontal: 8,
    borderRadius: 5,
  },
  bullet: { width: 10, height: 10, borderRadius: 5 },
});

import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import {
  TICKET_STATUS_IN_PROGRESS,
  TICKET_STATUS_NEW,
  TICKET_STATUS_SOLVED,
  type TicketStatusType,
} from '@/data/records/ticket';
import { colorSuccess, colorWarning } from '@/ui/theme/fixedColors';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { getColorWithOpacity } from '@/ui/theme/getColorWithOpacity';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getTicketStatusTranslated } from '../rules/ticketLabels';

const colors: Partial<Record<TicketStatusType, string>> = {
  [TICKET_STATUS_NEW]: colorWarning,
  [TICKET_STATUS_IN_PROGRESS]: '#4ECDE6',
  [TICKET_STATUS_SOLVED]: colorSuccess,
};

/** How far a ticket has come, in its colour. Closed ones are grey. */
export function TicketStatus({ status }: { status: TicketStatusType }) {
  const theme = useThemeNative();
  const label = getTicketStatusTranslated(useIntl(), status);
  if (!label) return null;

  const color = colors[status] ?? theme.onSurface38;
  const backgroundColor = colors[status] ? getColorWithOpacity(color, 0.15) : theme.onSurface12;
  return (
    <View style={[styles.pill, { backgroundColor }]}>
      <View style={[styles.bullet, { backgroundColor: color }]} />
      <Text numberOfLines={1} style={[fontMaterialStyles.textAppearanceBodySmall, { color }]}>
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

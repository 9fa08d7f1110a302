import { useIntl } from 'react-intl';
import { StyleSheet, Text } from 'react-native';
import { formatDateTimeRelative } from '@/data/dates/dateFormats';
import { useClock } from '@/data/hooks/useClock';
import type { Visit } from '@/data/records/visit';
import { useSelectorUserRef } from '@/data/selectors/user';
import { formatName } from '@/data/texts/names';
import { capitalize } from '@/data/texts/texts';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Button3Lines } from '@/ui/rows/Button3Lines';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { useWidgetTextColors } from './useWidgetTextColors';
import { WidgetItem } from './WidgetItem';

/** Card of an upcoming or current visit. Visitors see their code for checking in, hosts see the visitor's name. */
export function WidgetItemVisit({ visit }: { visit: Visit }) {
  const intl = useIntl();
  const navigation = useNavigation();
  const theme = useThemeNative();
  const colors = useWidgetTextColors();
  const { code, date, checkInDate, organization, userRefHost } = visit;
  const isHost = useSelectorUserRef() === userRefHost;
  const timeAhead = useClock((now) => capitalize(formatDateTimeRelative(intl, date, now)));
  const visitCode = (
    <Text key="code" style={styles.code}>
      {code}
    </Text>
  );

  const visitLabel = intl.formatMessage(
    { defaultMessage: 'Visit to {organizationTitle}' },
    { organizationTitle: organization?.title },
  );
  const getInstruction = () => {
    if (!checkInDate) return intl.formatMessage({ defaultMessage: 'Use {visitCode} to check in' }, { visitCode });
    if (organization?.visitorsCheckOutEnabled)
      return intl.formatMessage({ defaultMessage: 'Use {visitCode} to check out' }, { visitCode });
    return intl.formatMessage({ defaultMessage: 'Checked in' });
  };

  return (
    <WidgetItem onTap={() => navigation.navigate('ModalOrganizationVisit', { visitId: visit.id })}>
      <Button3Lines
        {...colors}
        line1Text={isHost ? formatName(visit.visitorName, visit.visitorSurname) : visitLabel}
        line2Text={isHost ? visitLabel : getInstruction()}
        line3Text={checkInDate ? intl.formatMessage({ defaultMessage: 'Visit in progress' }) : timeAhead}
        line3StyleColor={checkInDate ? theme.successText : colors.line3StyleColor}
      />
    </WidgetItem>
  );
}

const { fontFamily, fontWeight } = StyleSheet.flatten(fontMaterialStyles.textAppearanceTitleMedium);
const styles = StyleSheet.create({ code: { fontFamily, fontWeight } });

import { useIntl } from 'react-intl';
import { formatTimeRelativeOrDate, getNowSince } from '@/data/helpers/dateFormats';
import { usePlace } from '@/data/hooks/place';
import { useClock } from '@/data/hooks/useClock';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Button3Lines } from '@/ui/rows/Button3Lines';
import { colorSuccess } from '@/ui/theme/fixedColors';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { type AnyTransaction, describeTransaction } from '../rules/describeTransaction';

/** A transaction in a history. It opens the details. */
export function ListButtonTransaction({ transaction }: { transaction: AnyTransaction }) {
  const intl = useIntl();
  const navigation = useNavigation();
  const theme = useThemeNative();
  const { organization } = usePlace();
  const { label, value, means, isIncoming } = describeTransaction(intl, transaction);
  // The clock moves on once a minute: what has just happened must not seem to lie ahead.
  const date = useClock((now) => formatTimeRelativeOrDate(intl, transaction.date, getNowSince(transaction.date, now)));
  const gainColor = isIncoming ? colorSuccess : undefined;

  return (
    <Button3Lines
      line1Text={label}
      line2Text={means}
      line3Text={date}
      value={value}
      valueStyleColor={transaction.status === 'FAILED' ? theme.error : gainColor}
      onTap={() =>
        navigation.navigate('ModalOrganizationTransaction', { organizationId: organization.id, transaction })
      }
    />
  );
}

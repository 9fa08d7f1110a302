import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useRelativeDateText } from '@/data/hooks/useRelativeDateText';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Button3Lines } from '@/ui/rows/Button3Lines';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { type AnyTransaction, describeTransaction } from '../rules/describeTransaction';

/** Row with a transaction, which opens its details. */
export function ListButtonTransaction({ transaction }: { transaction: AnyTransaction }) {
  const intl = useIntl();
  const navigation = useNavigation();
  const theme = useThemeNative();
  const { organization } = useOrganizationContext();
  const { label, value, means, isIncoming } = describeTransaction(intl, transaction);
  const date = useRelativeDateText(transaction.date, organization.id);
  const gainColor = isIncoming ? theme.successText : undefined;

  return (
    <Button3Lines
      line1Text={label}
      line2Text={means}
      line3Text={date}
      value={value}
      valueStyleColor={transaction.status === 'FAILED' ? theme.error : gainColor}
      // Add a plus sign, because screen readers don't announce the colour.
      valueAccessibilityLabel={isIncoming ? `+${value}` : undefined}
      onTap={() =>
        navigation.navigate('ModalOrganizationTransaction', { organizationId: organization.id, transaction })
      }
    />
  );
}

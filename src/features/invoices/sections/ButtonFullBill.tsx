import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { formatDate } from '@/data/helpers/dateFormats';
import type { Bill } from '@/data/records/bill';
import { IconPaymentFailed } from '@/ui/images/IconPaymentFailed';
import { MaterialIcon, type MaterialIconName } from '@/ui/images/MaterialIcon';
import { ButtonFullAndroid, type ButtonFullProps } from '@/ui/rows/ButtonFullAndroid';
import { colorSuccess, colorWarning } from '@/ui/theme/fixedColors';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import {
  type BillState,
  getBillState,
  getBillStatusTranslated,
  isBillPayable,
  isBillRefund,
} from '../rules/billStates';

const ICON_SIZE = 30;

const paymentIcons: Record<string, [name: MaterialIconName, color: string] | undefined> = {
  APPROVED: ['check-circle', colorSuccess],
  PENDING: ['pending', colorWarning],
  PROCESSING: ['pending', colorWarning],
};

interface ButtonFullBillProps extends Pick<ButtonFullProps, 'href'> {
  bill: Bill;
}

/** An invoice in a list: how it stands, and when it was issued. */
export function ButtonFullBill({ bill, href }: ButtonFullBillProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const state = getBillState(bill);
  const isPayable = isBillPayable(bill);
  const icons: Record<BillState, (typeof paymentIcons)[string]> = {
    draft: ['radio-button-unchecked', theme.onSurface38],
    voided: ['radio-button-unchecked', theme.onSurface38],
    unpaid: isPayable ? ['error', theme.error] : paymentIcons[isBillRefund(bill) ? 'PENDING' : 'APPROVED'],
    payment: paymentIcons[bill.transaction?.money?.status ?? ''],
  };
  const [iconName, iconColor] = icons[state] ?? [];
  const issueDate = state === 'voided' ? undefined : bill.finalizeDate;

  return (
    <ButtonFullAndroid
      href={href}
      label={bill.title}
      description={getBillStatusTranslated({ bill, intl })}
      descriptionStyleColor={isPayable ? theme.error : undefined}
      renderIconLeft={() => iconName && <MaterialIcon name={iconName} size={ICON_SIZE} color={iconColor} />}
      renderIconCustom={() => (
        <View style={styles.right}>
          {isPayable && bill.autoChargeFailed && <IconPaymentFailed size={ICON_SIZE} />}
          {issueDate && (
            <Text style={[styles.date, { color: theme.onSurfaceVariant }]}>
              {formatDate(intl, issueDate, {
                timeZone: bill.timezoneId,
                year: 'numeric',
                month: 'numeric',
                day: 'numeric',
              })}
            </Text>
          )}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  right: { flex: 1, flexDirection: 'row', gap: 8 },
  date: fontMaterialStyles.textAppearanceBodySmall,
});

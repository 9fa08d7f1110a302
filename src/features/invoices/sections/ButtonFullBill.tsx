import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { formatDate } from '@/data/dates/dateFormats';
import type { Bill } from '@/data/records/bill';
import { IconPaymentFailed } from '@/ui/images/IconPaymentFailed';
import { MaterialIcon, type MaterialIconName } from '@/ui/images/MaterialIcon';
import { ButtonFullAndroid, type ButtonFullProps } from '@/ui/rows/ButtonFullAndroid';
import { ShrinkToFitLine } from '@/ui/text/ShrinkToFitLine';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { stateColors } from '@/ui/theme/stateColors';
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
  APPROVED: ['check-circle', stateColors.success],
  PENDING: ['pending', stateColors.warning],
  PROCESSING: ['pending', stateColors.warning],
};

interface ButtonFullBillProps extends Pick<ButtonFullProps, 'href'> {
  bill: Bill;
}

/** Row with the status, total and issue date of an invoice. */
export function ButtonFullBill({ bill, href }: ButtonFullBillProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const state = getBillState(bill);
  const isPayable = isBillPayable(bill);
  const icons: Record<BillState, (typeof paymentIcons)[string]> = {
    draft: ['radio-button-unchecked', theme.onSurface38],
    voided: ['radio-button-unchecked', theme.onSurface38],
    unpaid: isPayable ? ['error', theme.error] : paymentIcons[isBillRefund(bill) ? 'PENDING' : 'APPROVED'],
    paymentStarted: paymentIcons[bill.transaction?.money?.status ?? ''],
  };
  const [iconName, iconColor] = icons[state] ?? [];
  const status = getBillStatusTranslated({ bill, intl });
  const issueDate = state === 'voided' ? undefined : bill.finalizeDate;

  return (
    <ButtonFullAndroid
      href={href}
      label={bill.title}
      renderLabel={() => (
        <View style={styles.firstLine}>
          <View style={styles.title}>
            <ShrinkToFitLine style={[styles.number, { color: theme.onBackground }]}>{bill.title}</ShrinkToFitLine>
          </View>
          {issueDate && (
            <Text style={[styles.small, { color: theme.onSurfaceVariant }]}>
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
      description={status}
      renderDescription={() => (
        <ShrinkToFitLine style={[styles.small, { color: isPayable ? theme.error : theme.onSurfaceVariant }]}>
          {status}
        </ShrinkToFitLine>
      )}
      renderIconLeft={() => iconName && <MaterialIcon name={iconName} size={ICON_SIZE} color={iconColor} />}
      renderIconCustom={isPayable && bill.autoChargeFailed ? () => <IconPaymentFailed size={ICON_SIZE} /> : undefined}
    />
  );
}

const styles = StyleSheet.create({
  firstLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
  number: fontMaterialStyles.textAppearanceBodyLarge,
  small: fontMaterialStyles.textAppearanceBodySmall,
});

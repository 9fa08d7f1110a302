import { useIntl } from 'react-intl';
import { StyleSheet, Text } from 'react-native';
import { useRelativeDateText } from '@/data/hooks/useRelativeDateText';
import { transactionMoneyStatusIsPending } from '@/data/money/moneyTransactions';
import { getPaymentPrice } from '@/data/money/prices';
import type { Order } from '@/data/records/order';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { join } from '@/data/texts/texts';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Button3Lines } from '@/ui/rows/Button3Lines';
import { useRowImageProps } from '@/ui/rows/useRowImageProps';
import { ButtonLabelWithBadges } from '@/ui/text/ButtonLabelWithBadges';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface ListButtonOrderProps {
  order: Order;
  /**
   * Whether to show the buyer, for administrators. The buyer replaces the option, which moves to the product's line.
   */
  showBuyerName?: boolean;
}

/** An order in a list. Tapping it opens the details. */
export function ListButtonOrder({ order, showBuyerName = false }: ListButtonOrderProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const theme = useThemeNative();
  const { service, serviceOption, quantity, user, deleteDate, createDate, transaction } = order;
  const product = join([service?.title, showBuyerName && serviceOption && `(${serviceOption.title})`]);

  const date = useRelativeDateText(createDate, order.organizationRef);
  const getState = () => {
    if (deleteDate) return intl.formatMessage({ defaultMessage: 'Canceled' });
    if (transactionMoneyStatusIsPending(transaction)) return intl.formatMessage({ defaultMessage: 'Pending Payment' });
    return date;
  };

  return (
    <Button3Lines
      {...useRowImageProps(service?.coverUrl)}
      line1Text={product}
      renderLine1Text={(line1) => (
        <ButtonLabelWithBadges label={line1}>
          <Text numberOfLines={1} style={[styles.quantity, { color: theme.onSurfaceVariant }]}>
            {/* A non-breaking space, because browsers collapse a leading space. */}
            {`\u00A0× ${quantity}`}
          </Text>
        </ButtonLabelWithBadges>
      )}
      line2Text={showBuyerName ? getUserFullNameOrDeleted({ intl, user }) : serviceOption?.title}
      line3Text={getState()}
      line3StyleColor={deleteDate ? theme.error : undefined}
      value={getPaymentPrice({ ...order, intl })}
      onTap={() => navigation.navigate('ModalOrganizationProductOrder', { order })}
    />
  );
}

const styles = StyleSheet.create({
  // The padding keeps "× 1" and "4 ☆" apart, which would look like "14".
  quantity: { ...fontMaterialStyles.textAppearanceBodyLarge, flexShrink: 0, paddingRight: 8 },
});

import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import type { PaymentProvider } from '@/data/records/paymentMethod';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';

const providers: PaymentProvider[] = ['stripe', 'wayforpay', 'fondy'];

interface ButtonsRowSetupCreateProps {
  isLoading: boolean;
  onAdd: (provider: PaymentProvider) => void;
}

/** Adds a payment method, at each provider that the location works with. */
export function ButtonsRowSetupCreate({ isLoading, onAdd }: ButtonsRowSetupCreateProps) {
  const intl = useIntl();
  const { organization } = usePlace();
  return (
    <ButtonsRowColumn>
      {providers
        .filter((provider) => organization[`${provider}ConnectionStatus`] === INTEGRATION_CONNECTION_STATUS_CONNECTED)
        .map((provider) => (
          <ButtonFullListItem
            key={provider}
            typeAndroid="outlined"
            iconLeftNameAndroid="add"
            label={intl.formatMessage({ defaultMessage: 'Add' })}
            isLoading={isLoading}
            isDisabled={isLoading}
            onTap={() => onAdd(provider)}
          />
        ))}
    </ButtonsRowColumn>
  );
}

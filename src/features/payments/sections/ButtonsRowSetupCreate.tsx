import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { getIntegrationService } from '@/data/records/integrationServices';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { getGatewaysWithSavedMethods } from '../rules/isPaymentMethodsAvailable';

interface ButtonsRowSetupCreateProps {
  isLoading: boolean;
  /** Called with the `page` of the selected gateway. */
  onAdd: (page: string) => void;
}

/** Buttons to add a payment method, one for each gateway of the location that can save them. */
export function ButtonsRowSetupCreate({ isLoading, onAdd }: ButtonsRowSetupCreateProps) {
  const intl = useIntl();
  const gateways = getGatewaysWithSavedMethods(useOrganizationContext().organization);
  return (
    <ButtonsRowColumn>
      {gateways.map(({ page, service }) => (
        <ButtonFullListItem
          key={page}
          typeAndroid="outlined"
          iconLeftNameAndroid="add"
          label={
            gateways.length > 1
              ? intl.formatMessage(
                  { defaultMessage: 'Add with {integration}' },
                  { integration: getIntegrationService(service).label },
                )
              : intl.formatMessage({ defaultMessage: 'Add' })
          }
          isLoading={isLoading}
          isDisabled={isLoading}
          onTap={() => onAdd(page)}
        />
      ))}
    </ButtonsRowColumn>
  );
}

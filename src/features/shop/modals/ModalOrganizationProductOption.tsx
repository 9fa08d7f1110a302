import { useIntl } from 'react-intl';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import { CREDITS_EMOJI } from '@/data/money/prices';
import type { Organization } from '@/data/records/organization';
import type { ProductOption } from '@/data/records/product';
import { getPriceLabel } from '@/features/payments/rules/priceFields';
import { SectionPrices } from '@/features/payments/sections/SectionPrices';
import { getModalDoneButton } from '@/ui/headers/headerButtons';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { SectionGroupSwitch } from '@/ui/inputs/SectionGroupSwitch';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { ModalForm } from '@/ui/modals/ModalForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionDestructiveButton } from '@/ui/sections/SectionDestructiveButton';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getOptionToSave, getOptionValidators, getOptionValues } from '../rules/optionForm';

interface OptionParameters {
  organization: Organization;
  productOption?: ProductOption;
  onSave: (option: ProductOption) => void;
  onDelete?: () => void;
}

/**
 * The form to create or edit an option of a product. `onSave` adds the option to the product's form, which saves it.
 */
function ModalOrganizationProductOption({ route }: ModalProps<OptionParameters>) {
  const { organization, productOption, onDelete, onSave } = route.params;
  const { currencyCode, taxEnabled } = organization;
  const intl = useIntl();
  const close = useCloseScreen();
  const form = useForm({
    initialValues: getOptionValues(organization, productOption),
    validators: getOptionValidators(organization),
  });
  const { customTaxEnabled, customTaxRate } = form.values;
  const submit = useSubmit(async () => onSave(getOptionToSave(form.values, productOption)), { onSuccess: close });

  const nameLabel = intl.formatMessage({ id: 'name-title', defaultMessage: 'Name' });
  const descriptionLabel = intl.formatMessage({ defaultMessage: 'Description' });
  const taxLabel = intl.formatMessage({ defaultMessage: 'Tax Rate' });

  return (
    <ModalForm
      title={
        productOption
          ? intl.formatMessage({ defaultMessage: 'Edit Product Option' })
          : intl.formatMessage({ defaultMessage: 'New Product Option' })
      }
      form={form}
      submit={submit}
      getButton={getModalDoneButton}
    >
      <SectionGroup>
        <TextInputAndroid
          {...form.getFieldProps('title')}
          isRequired
          autoFocus={!productOption}
          autoCapitalize="sentences"
          label={nameLabel}
          placeholder={nameLabel}
          textError={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: nameLabel })}
        />
      </SectionGroup>
      <SectionGroupTextarea
        {...form.getFieldProps('description')}
        label={descriptionLabel}
        placeholder={descriptionLabel}
      />
      <SectionGroupSwitch
        {...form.getSwitchProps('isAvailable')}
        label={intl.formatMessage({ defaultMessage: 'Available for Order' })}
      />
      <SectionPrices
        form={form}
        gatewaySwitch="serviceEnabled"
        labelCredits={intl.formatMessage({ defaultMessage: 'Price, {pointEmoji}' }, { pointEmoji: CREDITS_EMOJI })}
        labelMoney={getPriceLabel(intl, currencyCode)}
        textErrorCredits={intl.formatMessage({
          id: 'suite-modal-organization-service-option-create-error-price-credits',
          defaultMessage: 'Type a valid amount in credits.',
        })}
        customTaxEnabled={customTaxEnabled}
      >
        {taxEnabled && (
          <ListItemSwitch
            iconLeftNameAndroid="payment"
            label={intl.formatMessage({ defaultMessage: 'Custom Tax Rate' })}
            isChecked={customTaxEnabled}
            // Also reset the error of the tax rate.
            onChange={(isEnabled) => form.setValues({ customTaxEnabled: isEnabled, customTaxRate })}
          />
        )}
        {taxEnabled && customTaxEnabled && (
          <TextInputAndroid
            {...form.getFieldProps('customTaxRate')}
            isRequired
            type="rate"
            label={taxLabel}
            textError={intl.formatMessage({ defaultMessage: 'Type a valid {label}.' }, { label: taxLabel })}
          />
        )}
      </SectionPrices>
      {onDelete && (
        <SectionDestructiveButton
          label={intl.formatMessage({ defaultMessage: 'Delete' })}
          onTap={() => {
            onDelete();
            close();
          }}
        />
      )}
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationProductOption);

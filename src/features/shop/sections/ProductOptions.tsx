import { useIntl } from 'react-intl';
import { getSortedByTitle } from '@/data/comparison/sorting';
import type { Form } from '@/data/hooks/useForm';
import type { Organization } from '@/data/records/organization';
import type { ProductOption } from '@/data/records/product';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { ButtonFullDynamicAndroid } from '@/ui/rows/ButtonFullDynamicAndroid';
import { Rows } from '@/ui/rows/Rows';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { displayProductOptionPriceFullLabel } from '../rules/optionPrices';

interface ProductOptionsProps {
  form: Form<{ options: ProductOption[]; isApplicable: boolean }>;
  organization: Organization;
}

export function ProductOptions({ form, organization }: ProductOptionsProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { isApplicable, options } = form.values;
  const getOthers = ({ id }: ProductOption) => form.getValues().options.filter((other) => other.id !== id);
  const save = (option: ProductOption) => form.setValues({ options: [...getOthers(option), option] });

  return (
    <SectionGroup
      header={intl.formatMessage({ id: 'suite-page-organization-service-details-options', defaultMessage: 'Options' })}
      footerWarning={
        isApplicable &&
        options.length === 0 &&
        intl.formatMessage({
          defaultMessage: 'Users will not be able to order this product unless you create at least one product option.',
        })
      }
    >
      <Rows items={getSortedByTitle(options)}>
        {(option) => (
          <ButtonFullDynamicAndroid
            line1Text={option.title}
            line2Text={option.description}
            line3Text={displayProductOptionPriceFullLabel({ intl, option, organization })}
            onTap={() =>
              navigation.navigate('ModalOrganizationProductOptionUpdate', {
                organization,
                productOption: option,
                onSave: save,
                onDelete: () => form.setValues({ options: getOthers(option) }),
              })
            }
          />
        )}
      </Rows>
      <ButtonsRowColumn>
        <ButtonFullListItem
          typeAndroid="filled-tonal"
          label={intl.formatMessage({ defaultMessage: 'Create' })}
          onTap={() => navigation.navigate('ModalOrganizationProductOptionCreate', { organization, onSave: save })}
        />
      </ButtonsRowColumn>
    </SectionGroup>
  );
}

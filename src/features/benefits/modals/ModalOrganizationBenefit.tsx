import { useIntl } from 'react-intl';
import {
  BENEFIT_ALLOWANCE_TYPE_UNLIMITED,
  BENEFIT_ALLOWANCE_TYPES,
  BENEFIT_APPLY_BUTTON_TYPE_APPLY,
  BENEFIT_APPLY_BUTTON_TYPES,
  type Benefit,
} from '@/data/records/benefit';
import type { Organization } from '@/data/records/organization';
import { ModalCatalogItem } from '@/features/catalogs/frames/ModalCatalogItem';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { benefitCatalog } from '../benefitCatalog';
import { getBenefitAllowanceTypeTranslated, getBenefitApplyButtonTypeTranslated } from '../rules/labels';

type BenefitProps = ModalProps<{ organization: Organization; benefit?: Benefit; categoryId?: string }>;

/** The form to edit a benefit. Without `benefit`, it creates a new one. */
function ModalOrganizationBenefit({ route }: BenefitProps) {
  const { benefit, ...parameters } = route.params;
  const intl = useIntl();
  const subtitleLabel = intl.formatMessage({ defaultMessage: 'Subtitle' });
  return (
    <ModalCatalogItem
      {...parameters}
      catalog={benefitCatalog}
      item={benefit}
      ownValues={{
        subtitle: benefit?.subtitle ?? '',
        allowanceType: benefit?.allowanceType ?? BENEFIT_ALLOWANCE_TYPE_UNLIMITED,
        applyButtonType: benefit?.applyButtonType ?? BENEFIT_APPLY_BUTTON_TYPE_APPLY,
      }}
      renderBelowTitle={(form) => (
        <TextInputAndroid
          {...form.getFieldProps('subtitle')}
          label={subtitleLabel}
          placeholder={subtitleLabel}
          autoCapitalize="sentences"
          autoCorrect={false}
        />
      )}
      renderApplicationFields={(form) => (
        <>
          <ListItemSelect
            {...form.getSelectProps('allowanceType')}
            label={intl.formatMessage({
              id: 'suite-page-organization-benefit-create-benefit-allowance-type-label',
              defaultMessage: 'Application Allowance',
            })}
            items={getSelectItems(intl, BENEFIT_ALLOWANCE_TYPES, getBenefitAllowanceTypeTranslated)}
          />
          <ListItemSelect
            {...form.getSelectProps('applyButtonType')}
            label={intl.formatMessage({
              id: 'suite-page-organization-benefit-create-apply-button-label',
              defaultMessage: 'CTA Button Label',
            })}
            items={getSelectItems(intl, BENEFIT_APPLY_BUTTON_TYPES, getBenefitApplyButtonTypeTranslated)}
          />
        </>
      )}
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationBenefit);

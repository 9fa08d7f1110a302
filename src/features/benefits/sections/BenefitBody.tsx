import { useState } from 'react';
import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { usePageResponse } from '@/data/hooks/usePageResponse';
import { useUnconfirmedRequestAlert } from '@/data/hooks/useSubmitOnce';
import { BENEFIT_ALLOWANCE_TYPE_ONCE, BENEFIT_APPLICATION_TYPE_BY_EMAIL, type Benefit } from '@/data/records/benefit';
import { CatalogItemBody } from '@/features/catalogs/sections/CatalogItemBody';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useRequireSignIn } from '@/ui/navigation/useRequireSignIn';
import { createApplicationRequestDefinition, fetchBenefitApplicationsByUserGet } from '../api/applications';
import { benefitCatalog } from '../benefitCatalog';
import { getBenefitApplyButtonTypeTranslated } from '../rules/labels';

interface BenefitBodyProps {
  benefit: Benefit;
  /** Whether the benefit is being refetched, so that the stored one may be outdated. */
  isLoading: boolean;
}

/** The details of a benefit, with a button to apply. Some benefits allow only one application per user. */
export function BenefitBody({ benefit, isLoading }: BenefitBodyProps) {
  const { allowanceType, applicationType, applyButtonType, id: benefitId } = benefit;
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, userRef } = useOrganizationContext();
  const isOnceOnly = allowanceType === BENEFIT_ALLOWANCE_TYPE_ONCE;
  const used = usePageResponse(
    fetchBenefitApplicationsByUserGet,
    isOnceOnly && userRef ? { benefitId, userId: userRef } : undefined,
  );
  const [appliedBy, setAppliedBy] = useState<string>();
  const isUsed = isOnceOnly && ((!used.error && Boolean(used.response?.length)) || (userRef && appliedBy === userRef));

  useUnconfirmedRequestAlert(createApplicationRequestDefinition(benefit));
  const apply = useRequireSignIn(() =>
    navigation.navigate('ModalOrganizationBenefitApply', {
      benefit,
      organizationId: organization.id,
      onApplied: () => setAppliedBy(userRef),
    }),
  );
  const onApplyTap = () => {
    trackAmplitudeEvent('Benefit Apply Tapped', { benefitId, organizationId: organization.id });
    apply();
  };

  return (
    <CatalogItemBody
      catalog={benefitCatalog}
      item={benefit}
      button={
        applicationType === BENEFIT_APPLICATION_TYPE_BY_EMAIL && (
          <ButtonBigPrimary
            label={getBenefitApplyButtonTypeTranslated(intl, applyButtonType)}
            isDisabled={isLoading || used.isLoading || Boolean(isUsed)}
            onTap={onApplyTap}
          />
        )
      }
    />
  );
}

import { useState } from 'react';
import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { usePlace } from '@/data/hooks/place';
import { usePageAnswer } from '@/data/hooks/usePageAnswer';
import { useUnheard } from '@/data/hooks/useSendOnce';
import { BENEFIT_ALLOWANCE_TYPE_ONCE, BENEFIT_APPLICATION_TYPE_BY_EMAIL, type Benefit } from '@/data/records/benefit';
import { ItemBody } from '@/features/catalogs/sections/ItemBody';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useSignInGate } from '@/ui/navigation/useSignInGate';
import { fetchBenefitApplicationsByUserGet, getApplicationsFor } from '../api/applications';
import { benefitCatalog } from '../benefitCatalog';
import { getBenefitApplyButtonTypeTranslated } from '../rules/labels';

interface BenefitBodyProps {
  benefit: Benefit;
  /** The stored benefit may be out of date. */
  isLoading: boolean;
}

/** A benefit that the viewer can apply for; some only once. */
export function BenefitBody({ benefit, isLoading }: BenefitBodyProps) {
  const { allowanceType, applicationType, applyButtonType, id: benefitId } = benefit;
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, userRef } = usePlace();
  const isOnceOnly = allowanceType === BENEFIT_ALLOWANCE_TYPE_ONCE;
  const used = usePageAnswer(
    fetchBenefitApplicationsByUserGet,
    isOnceOnly && userRef ? { benefitId, userId: userRef } : undefined,
  );
  const [appliedBy, setAppliedBy] = useState<string>();
  const isUsed = isOnceOnly && ((!used.error && Boolean(used.answer?.length)) || (userRef && appliedBy === userRef));

  useUnheard(getApplicationsFor(benefit));
  const apply = useSignInGate(() =>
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
    <ItemBody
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

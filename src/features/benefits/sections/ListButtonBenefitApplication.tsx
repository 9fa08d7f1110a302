import { useIntl } from 'react-intl';
import { useRelativeDateText } from '@/data/hooks/useRelativeDateText';
import type { BenefitApplication } from '@/data/records/benefitApplication';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Button3Lines } from '@/ui/rows/Button3Lines';
import { useRowImageProps } from '@/ui/rows/useRowImageProps';
import { getBenefitApplicationTitle } from '../rules/labels';

interface ListButtonBenefitApplicationProps {
  benefitApplication: BenefitApplication;
  /** Set in the lists of administrators. */
  showApplicantName?: boolean;
}

/** An application in a list. Tapping it opens the details. */
export function ListButtonBenefitApplication({
  benefitApplication,
  showApplicantName = false,
}: ListButtonBenefitApplicationProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { benefit, createDate, user } = benefitApplication;
  const created = useRelativeDateText(createDate, benefitApplication.organizationRef);
  return (
    <Button3Lines
      {...useRowImageProps(benefit?.coverUrl)}
      line1Text={getBenefitApplicationTitle(benefitApplication)}
      line2Text={showApplicantName ? getUserFullNameOrDeleted({ intl, user }) : undefined}
      line3Text={created}
      onTap={() => navigation.navigate('ModalOrganizationBenefitApplication', { benefitApplication })}
    />
  );
}

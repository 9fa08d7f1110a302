import { useIntl } from 'react-intl';
import type { IntegrationService } from '@/data/records/integrationServices';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalSmall } from '@/ui/text/TextUniversalSmall';
import { ServiceIllustration } from '../logos/ServiceIllustration';
import { getServicePage } from '../servicePages';

interface PageBodyIntroductionProps {
  service: IntegrationService;
  isConnecting: boolean;
  onConnect: () => void;
}

/** Introduces a service that isn't connected yet, with a button to connect it. */
export function PageBodyIntroduction({ service, isConnecting, onConnect }: PageBodyIntroductionProps) {
  const intl = useIntl();
  const { icons, introduction } = getServicePage(service);
  const button = (
    <ButtonBigWrapperWithPadding8>
      <ButtonBigPrimary
        label={intl.formatMessage({ defaultMessage: 'Connect' })}
        isDisabled={isConnecting}
        isLoading={isConnecting}
        onTap={onConnect}
      />
    </ButtonBigWrapperWithPadding8>
  );
  return (
    <PageBodySafeAreaViewColumn footer={button}>
      <PageBodyScrollView>
        <FlexboxRowCentered>
          <ServiceIllustration service={service} icons={icons} />
        </FlexboxRowCentered>
        <SectionGroup>
          <TextUniversalSmall>{intl.formatMessage(introduction)}</TextUniversalSmall>
        </SectionGroup>
      </PageBodyScrollView>
    </PageBodySafeAreaViewColumn>
  );
}

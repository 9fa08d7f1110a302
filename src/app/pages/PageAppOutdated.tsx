import { useIntl } from 'react-intl';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { useOpenAppUpdate } from '../useOpenAppUpdate';

/** Shown instead of the app if the server no longer supports this build. */
export function PageAppOutdated() {
  const intl = useIntl();
  const openAppUpdate = useOpenAppUpdate();
  return (
    <PageBodyNoData
      title={intl.formatMessage({
        id: 'suite-page-organization-version-outdated-title',
        defaultMessage: 'Your app is outdated',
      })}
      text={intl.formatMessage({
        id: 'suite-page-organization-version-outdated-title-desc',
        defaultMessage: 'Update the app to restore a full access to the location.',
      })}
      button={
        openAppUpdate && (
          <ButtonBigWrapper>
            <ButtonBigPrimary
              label={intl.formatMessage({
                id: 'suite-page-organization-version-outdated-button-update',
                defaultMessage: 'Update',
              })}
              onTap={openAppUpdate}
            />
          </ButtonBigWrapper>
        )
      }
    />
  );
}

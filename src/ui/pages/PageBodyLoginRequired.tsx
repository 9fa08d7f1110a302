import { useIntl } from 'react-intl';
import { selectIsSignInStateLoaded } from '@/data/selectors/user';
import { useAppSelector } from '@/data/store/hooks';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import type { ButtonColors } from '@/ui/buttons/ButtonContainedAndroid';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyLoading } from './PageBodyLoading';
import { PageBodyNoData } from './PageBodyNoData';
import type { SectionNoDataProps } from './SectionNoData';

interface PageBodyLoginRequiredProps extends SectionNoDataProps {
  buttonColors?: ButtonColors;
}

/**
 * Shown to guests on pages that need a signed-in user. Shows a spinner until it is known whether a user is signed in.
 */
export function PageBodyLoginRequired({ buttonColors, ...props }: PageBodyLoginRequiredProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const isViewerKnown = useAppSelector(selectIsSignInStateLoaded);
  if (!isViewerKnown) return <PageBodyLoading styleColor={props.titleColor} />;
  return (
    <PageBodyNoData
      title={intl.formatMessage({ defaultMessage: 'Log In Required' })}
      text={intl.formatMessage({ defaultMessage: 'Please authenticate to access the page.' })}
      button={
        <ButtonBigWrapper>
          <ButtonBigPrimary
            {...buttonColors}
            label={intl.formatMessage({ defaultMessage: 'Log In' })}
            onTap={() => navigation.navigate('ModalAuthPopup')}
          />
        </ButtonBigWrapper>
      }
      {...props}
    />
  );
}

import { useIntl } from 'react-intl';
import { getVisibilityLabel } from '@/data/access/visibilityLabels';
import { ButtonFullAndroid, type ButtonFullProps } from '@/ui/rows/ButtonFullAndroid';

interface ButtonFullFeatureProps extends Pick<ButtonFullProps, 'href' | 'label' | 'iconLeftNameAndroid'> {
  isEnabled: boolean | undefined;
  /** Visibility of the feature, if it can be configured. */
  visibilityType?: string;
}

/** Links to the settings of a feature, and shows whether it is on. */
export function ButtonFullFeature({ isEnabled, visibilityType, ...row }: ButtonFullFeatureProps) {
  const intl = useIntl();
  const getValue = () => {
    if (!isEnabled) return intl.formatMessage({ defaultMessage: 'Off' });
    return visibilityType ? getVisibilityLabel(intl, visibilityType) : intl.formatMessage({ defaultMessage: 'On' });
  };
  return <ButtonFullAndroid {...row} value={getValue()} />;
}

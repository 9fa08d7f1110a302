import { useIntl } from 'react-intl';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { SectionGroup, type SectionGroupProps } from './SectionGroup';

interface SectionErrorProps extends Pick<SectionGroupProps, 'footerError' | 'header'> {
  text: string;
  onRetry: () => void;
}

/** Replaces a section whose content failed to load. */
export function SectionError({ text, onRetry, ...section }: SectionErrorProps) {
  const intl = useIntl();
  useAnnouncement(text);
  return (
    <SectionGroup {...section} footer={text}>
      <ButtonsRowColumn>
        <ButtonFullListItem
          typeAndroid="outlined"
          label={intl.formatMessage({ defaultMessage: 'Retry' })}
          onTap={onRetry}
        />
      </ButtonsRowColumn>
    </SectionGroup>
  );
}

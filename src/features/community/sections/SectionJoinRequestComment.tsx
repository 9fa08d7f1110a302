import { useIntl } from 'react-intl';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';

interface SectionJoinRequestCommentProps {
  value: string;
  onChange: (text: string) => void;
}

/** The comment on a request to join. It helps administrators decide whether to approve it. */
export function SectionJoinRequestComment({ value, onChange }: SectionJoinRequestCommentProps) {
  const intl = useIntl();
  const label = intl.formatMessage({ defaultMessage: 'Self-introduction' });
  const description = [
    intl.formatMessage({ defaultMessage: 'Please include:' }),
    intl.formatMessage({
      id: 'suite-modal-organization-user-request-to-join-comment-placeholder-1',
      defaultMessage: 'who you are',
    }),
    intl.formatMessage({
      id: 'suite-modal-organization-user-request-to-join-comment-placeholder-2',
      defaultMessage: 'which company you represent',
    }),
    intl.formatMessage({
      id: 'suite-modal-organization-user-request-to-join-comment-placeholder-3',
      defaultMessage: 'why are you requesting access to this app',
    }),
  ].join('\n• ');

  return (
    <SectionGroupTextarea
      iconLeftNameAndroid="notes"
      label={label}
      placeholder={label}
      textHelper={description}
      value={value}
      onChange={onChange}
    />
  );
}

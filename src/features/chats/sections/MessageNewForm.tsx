import { useIntl } from 'react-intl';
import { useDraftState } from '@/data/hooks/useDraftAutosave';
import { chooseFile } from '@/platform/files';
import { ButtonAttachMedia } from '@/ui/comments/ButtonAttachMedia';
import { CommentNewInput } from '@/ui/comments/CommentNewInput';
import type { ChatFile } from './useSendMessage';

const CHAT_IMAGE_MAX_WIDTH = 1800;
const CHAT_IMAGE_MAX_HEIGHT = 1800;

interface MessageNewFormProps {
  /** The receiver. */
  userId: string;
  onText: (text: string) => void;
  onFile: (file: ChatFile) => void;
}

/** The input for a new message, with a button to send files. */
export function MessageNewForm({ userId, onText, onFile }: MessageNewFormProps) {
  const intl = useIntl();
  const { content: text, setContent: setText } = useDraftState(`message ${userId}`, '');

  const sendText = () => {
    // Deleting the draft stores all changes immediately, so do it last. Otherwise, the message could be lost.
    onText(text);
    setText('');
  };
  const sendDocument = async () => {
    const file = await chooseFile();
    if (file) onFile({ file });
  };

  return (
    <CommentNewInput
      text={text}
      placeholder={intl.formatMessage({ defaultMessage: 'Message' })}
      onCommentNewChange={setText}
      onCommentNewSubmit={sendText}
      button={
        <ButtonAttachMedia
          items={[{ label: intl.formatMessage({ defaultMessage: 'Document' }), onTap: sendDocument }]}
          imageMaxWidth={CHAT_IMAGE_MAX_WIDTH}
          imageMaxHeight={CHAT_IMAGE_MAX_HEIGHT}
          onSelect={onFile}
        />
      }
    />
  );
}

import type { LocalFile } from '@/platform/files/types';
import type { User } from './user';

interface Message {
  createDate: string;
  /** A message has either a text or an attachment. */
  text?: string;
  attachment?: ChatAttachment;
  userRefSender: string;
  userRefReceiver: string;
}

/** A message that the server has stored. */
export interface ChatMessage extends Message {
  id: string;
  /** The temporary id that the message had before the server stored it. */
  tempId?: string;
}

/** A message that is being sent, or has failed. */
export interface ChatMessageToSend extends Message {
  tempId: string;
  /** Id of the request, which stays the same for retries. */
  requestId: string;
  userReceiver?: User;
  isFailed?: boolean;
  /** The attachment, until it is uploaded. */
  file?: LocalFile;
}

export interface ChatAttachment {
  key: string;
  mime: string;
  name: string;
  /** In bytes. */
  size: number;
  width?: number;
  height?: number;
  /** Set by the server. */
  url?: string;
}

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

/** A message that the server has. */
export interface ChatMessage extends Message {
  id: string;
  /** Under which the conversation first showed a message that was written here. */
  tempId?: string;
}

/** A message on its way to the server. */
export interface ChatMessageToSend extends Message {
  tempId: string;
  /** The request that carries it, also when it is repeated. */
  requestId: string;
  userReceiver?: User;
  isFailed?: boolean;
  /** What still has to be uploaded of its attachment. */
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

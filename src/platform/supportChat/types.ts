export interface SupportChatUser {
  userId: string;
  email: string;
  name: string;
  phone?: string;
  /** Unix time in seconds, like `createdAt`. */
  signedUpAt: number;
  languageOverride: string;
  companies: { id: string; name: string; createdAt: number }[];
}

/** Chat between administrators and the platform's support. Returns at once and never throws. */
export interface SupportChat {
  /** False in browsers and in builds without its settings. */
  hasSupportChat: boolean;
  showIntercomChat(): void;
  logInToSupportChat(user: Pick<SupportChatUser, 'userId' | 'email'>): void;
  updateSupportChatUser(user: SupportChatUser): void;
  logOutOfSupportChat(): void;
}

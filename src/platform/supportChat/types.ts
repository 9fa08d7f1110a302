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
  logIn(user: Pick<SupportChatUser, 'userId' | 'email'>): void;
  updateUser(user: SupportChatUser): void;
  logOut(): void;
}

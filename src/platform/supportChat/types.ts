export interface SupportChatUser {
  userId: string;
  email: string;
  name: string;
  phone?: string;
  /** Seconds since 1970, here and below. */
  signedUpAt: number;
  languageOverride: string;
  companies: { id: string; name: string; createdAt: number }[];
}

/** The chat in which administrators reach the people behind the platform. Calls don't wait and never fail. */
export interface SupportChat {
  /** Browsers have none, nor do builds without its settings. */
  hasSupportChat: boolean;
  showIntercomChat(): void;
  logIn(user: Pick<SupportChatUser, 'userId' | 'email'>): void;
  updateUser(user: SupportChatUser): void;
  logOut(): void;
}

/** A person as other users see them. */
export interface User {
  id: string;
  name?: string;
  surname?: string;
  about?: string;
  email?: string;
  phoneNumber?: string;
  photoKey?: string | null;
  photoUrl?: string;
  /** The viewer may not see this person. */
  restricted?: boolean;
  /** The viewer blocked this person. */
  blocked?: boolean;
  company?: { title: string };
  /** Set once the account was deleted. */
  deleteDate?: string;
  createDate?: string;
  profileInBookingsVisibility?: string;
  emailVisibilityType?: string;
  phoneNumberVisibilityType?: string;
  bookingTitleVisibilityType?: string;
}

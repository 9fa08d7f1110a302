/** Something that somebody has sent to be bought, made or changed, and hasn't heard the end of. */
export interface UnconfirmedRequest {
  /** Goes with the request, each time that it is sent: whatever the server makes for a key, it makes once. */
  key: string;
  /** What it is about, from the general to the particular: "/room_bookings/r1". */
  subject: string;
  /** What is wanted, as JSON. Whoever wants anything else has another unconfirmedRequest. */
  request: string;
  /** The key of the draft that it was written in. What is sent from there later says the same in better words. */
  draft?: string;
  /** The key of the screen that sent it. */
  screen?: string;
  userRef?: string;
  /** When it was first sent, in milliseconds since the epoch, by the server's clock. */
  date: number;
}

/** A mutation whose outcome is unknown: it was sent, but there is no response so far. */
export interface UnconfirmedRequest {
  /** The idempotency key. It is the same for all retries, so that the server processes the request only once. */
  key: string;
  /** Identifies the type of request and its record, such as "/room_bookings/r1". */
  subject: string;
  /** The content of the request as JSON. A request with another content is a new one. */
  request: string;
  /** Key of the draft that was sent. All requests from the same draft are attempts to create the same record. */
  draft?: string;
  /** Key of the screen that has sent the request. */
  screen?: string;
  userRef?: string;
  /** Time of the first attempt: server time in milliseconds. */
  date: number;
}

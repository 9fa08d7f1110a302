/** An uploaded image or video. The app only sends the `key`; the server adds the other fields. */
export interface Media {
  key: string;
  url?: string;
  mime?: string;
  width?: number;
  height?: number;
}

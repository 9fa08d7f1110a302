/** A stored picture or video. The app writes only the `key`; the server adds the rest. */
export interface Media {
  key: string;
  url?: string;
  mime?: string;
  width?: number;
  height?: number;
}

/** Where the server wants a file posted to. The `key` is then saved on the record that the file belongs to. */
export interface UploadTarget {
  key: string;
  uploadUrl: string;
  uploadUrlFields: Record<string, string>;
  /** Where the file will be found; few calls tell. */
  url?: string;
}

/** What the server wants to know of a picture or video before it names a target. */
export interface UploadRequest {
  height: number;
  /** The MIME type. */
  type: string;
  width: number;
}

/** Where to upload a file. The `key` is then saved on the record that the file belongs to. */
export interface UploadTarget {
  key: string;
  uploadUrl: string;
  uploadUrlFields: Record<string, string>;
  /** URL of the uploaded file; only a few endpoints return it. */
  url?: string;
}

/** Metadata of an image or video, required to get an upload target. */
export interface UploadRequest {
  height: number;
  /** MIME type. */
  type: string;
  width: number;
}

/** A file on the device, such as a picked photo. */
export interface LocalFile {
  name: string;
  /** In bytes. */
  size: number;
  /** The MIME type. */
  type: string;
  uri: string;
}

export interface Files {
  /** Lets the user pick a document; gives nothing when they change their mind. */
  chooseFile(): Promise<LocalFile | undefined>;

  /**
   * Posts a form whose last field, "file", is the file. Resolves to whatever the server answers;
   * fails only when it can't be reached, or not in time.
   */
  postFile(request: {
    url: string;
    fields: Record<string, string>;
    file: LocalFile;
    /** In milliseconds. */
    timeLimit: number;
  }): Promise<{ status: number; text: string }>;

  /**
   * Keeps a file on the device and opens it in a viewer. Fails when the device has none for it, and with a
   * `NotStoredError` when it can't keep it.
   */
  openFile(file: { name: string; content: Uint8Array<ArrayBuffer> }): Promise<void>;
}

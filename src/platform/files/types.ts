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
  /** Opens the file picker. Returns undefined if the user cancels. */
  chooseFile(): Promise<LocalFile | undefined>;

  /**
   * Posts a form whose last field is the file. Resolves with any response, even an error; rejects only on network
   * errors and timeouts.
   */
  uploadFile(request: {
    url: string;
    fields: Record<string, string>;
    file: LocalFile;
    /** In milliseconds. */
    timeLimit: number;
  }): Promise<{ status: number; text: string }>;

  /**
   * Saves a file and opens it in a viewer. Throws a `FileNotSavedError` if it can't be saved, another error if no app can
   * open it.
   */
  openFile(file: { name: string; content: Uint8Array<ArrayBuffer> }): Promise<void>;
}

/** A response that is sent as a file instead of JSON. */
export class DownloadedFile {
  constructor(
    readonly type: string,
    readonly content: Buffer | string,
  ) {}
}

/** A file that a call answers in place of JSON. */
export class DownloadedFile {
  constructor(
    readonly type: string,
    readonly content: Buffer | string,
  ) {}
}

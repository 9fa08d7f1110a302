/** A file that a call answers in place of JSON. */
export class Document {
  constructor(
    readonly type: string,
    readonly content: Buffer | string,
  ) {}
}

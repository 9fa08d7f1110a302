type Reason = 'cameraDenied' | 'libraryDenied' | 'invalidImage';

export class PhotoError extends Error {
  constructor(readonly reason: Reason) {
    super(reason);
  }
}

type Reason = 'cameraDenied' | 'cameraMissing' | 'libraryDenied' | 'invalidImage' | 'unavailable';

export class PhotoError extends Error {
  constructor(readonly reason: Reason) {
    super(reason);
  }
}

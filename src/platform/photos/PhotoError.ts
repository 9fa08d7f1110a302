type PhotoErrorReason = 'cameraDenied' | 'cameraMissing' | 'libraryDenied' | 'invalidImage' | 'unavailable';

export class PhotoError extends Error {
  constructor(readonly reason: PhotoErrorReason) {
    super(reason);
  }
}

/** Links come from what people write: no other scheme may start another app. */
export const SAFE_URL_SCHEME = /^(https?|mailto|tel):/i;

/** Whether a target is safe, or has no scheme at all: "example.com:8080" has a port. */
export const isSafeLink = (target: string) => SAFE_URL_SCHEME.test(target) || !/^[a-z][a-z\d+.-]*:(?!\d)/i.test(target);

/** The "@" stays readable for mail apps; nothing else in an address may add a field to the mail. */
export const getMailtoUrl = (address: string) => `mailto:${encodeURIComponent(address.trim()).replace('%40', '@')}`;

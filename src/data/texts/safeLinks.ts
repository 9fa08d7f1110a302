/** Allowed schemes. Users write links, so others could open any app on the device. */
export const SAFE_URL_SCHEME = /^(https?|mailto|tel):/i;

/** Whether a link has an allowed scheme, or none. In "example.com:8080", the colon belongs to the port. */
export const isSafeLink = (target: string) => SAFE_URL_SCHEME.test(target) || !/^[a-z][a-z\d+.-]*:(?!\d)/i.test(target);

/** Escapes the address, because it could add other fields to the email. Only "@" stays readable for mail apps. */
export const getMailtoUrl = (address: string) => `mailto:${encodeURIComponent(address.trim()).replace('%40', '@')}`;

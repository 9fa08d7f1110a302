/** Detects ".con" instead of ".com", the most common typo that prevents sign-in codes from arriving. */
export const isEmailEndingWithCon = (email: string) => /\.con\s*$/i.test(email);

export const getEmailEndingWithCom = (email: string) => email.trim().replace(/con$/i, 'com');

/** The slip that keeps most codes from arriving. */
export const isEmailEndingWithCon = (email: string) => /\.con\s*$/i.test(email);

export const getEmailEndingWithCom = (email: string) => email.trim().replace(/con$/i, 'com');

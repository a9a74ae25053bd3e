/** Encoded, so that an address can't bring further recipients or a text along. Only its own @ stays. */
export const mailLink = (email: string) => `mailto:${encodeURIComponent(email).replace(/%40(?!.*%40)/, '@')}`

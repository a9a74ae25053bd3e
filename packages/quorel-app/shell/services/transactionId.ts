/** 32 random hexadecimal digits that name one purchase in the analytics. */
export const generateRandomHashId = () =>
  Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, '0')).join(
    '',
  )

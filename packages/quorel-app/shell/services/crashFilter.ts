type ReportedEvent = { exception?: { values?: { type?: string; value?: string }[] } }

// Failures that the application recovers from, or that lie with the visitor's browser or network.
const ignoredIdentityCodes = ['auth/popup-blocked', 'auth/network-request-failed']

export const isWorthReporting = ({ exception }: ReportedEvent) =>
  !exception?.values?.some(
    ({ type, value = '' }) =>
      type === 'ChunkLoadError' ||
      value === "Unexpected token '<'" ||
      (type === 'FirebaseError' && ignoredIdentityCodes.some((code) => value.includes(`(${code})`))),
  )

const bareHost = /^[\p{L}\p{N}-]+(\.[\p{L}\p{N}-]+)+(?=[/?#:]|$)/u

/** People leave out the https://, and such a link would open nothing. Paths and whole addresses stay as they are. */
export const withScheme = (typed: string) => (bareHost.test(typed) ? `https://${typed}` : typed)

/** Tells a password manager whose password a form asks for. */
export const AccountName = ({ email = '' }: { email?: string }) => (
  <input type="email" autoComplete="username" value={email} readOnly hidden />
)

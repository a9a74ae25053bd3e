export const customerName = (user?: { fullName?: string | null; displayName?: string | null } | null) =>
  user?.fullName || user?.displayName || ''

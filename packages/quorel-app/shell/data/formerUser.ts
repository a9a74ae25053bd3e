const forgetting = new Set<() => void>()

/** For a module that remembers its user's steps, and that the start needn't fetch. */
export const whenUserGoes = (forget: () => void) => void forgetting.add(forget)

export function forgetFormerUser() {
  for (const forget of forgetting) forget()
}

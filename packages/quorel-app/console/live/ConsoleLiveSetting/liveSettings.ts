export type LiveSettings = { withTwitter: boolean; isPremium: boolean }

const key = 'liveSettingsWhileLinking'

/** Linking X loads the page anew: without this, a stream meant for members would start for everybody. */
export async function carrySettings(settings: LiveSettings, link: () => Promise<void>) {
  sessionStorage.setItem(key, JSON.stringify(settings))
  await link()
  sessionStorage.removeItem(key)
}

export function takeCarriedSettings(): LiveSettings {
  try {
    const carried = JSON.parse(sessionStorage.getItem(key) ?? '{}')
    sessionStorage.removeItem(key)
    return { withTwitter: !!carried.withTwitter, isPremium: !!carried.isPremium }
  } catch {
    return { withTwitter: false, isPremium: false }
  }
}

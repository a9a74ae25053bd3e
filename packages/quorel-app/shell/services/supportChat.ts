import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isPageOf } from '#/shell/session/pageUser'

type Widget = { (...call: unknown[]): void; q?: unknown[] }

declare global {
  interface Window {
    Intercom?: Widget
    intercomSettings?: Record<string, unknown>
  }
}

type ChatUser = { uid: string; email?: string; displayName: string; avatarUrl?: string }

// Holds calls until the widget's script has arrived and carries them out.
function createPlaceholder() {
  const calls: unknown[] = []
  const placeholder: Widget = (...call) => calls.push(call)
  return Object.assign(placeholder, { q: calls })
}

export function loadSupportChat(appId = runtimeConfig.intercomAppId) {
  if (!appId) return
  if (window.Intercom) {
    window.Intercom('reattach_activator')
    window.Intercom('update', window.intercomSettings)
  } else {
    window.Intercom = createPlaceholder()
    const script = document.createElement('script')
    script.async = true
    script.src = `${import.meta.env.QUOREL_SUPPORT_CHAT_URL}/${appId}`
    // The next tap tries again, instead of waiting for a script that never comes.
    script.onerror = () => {
      script.remove()
      delete window.Intercom
    }
    document.head.prepend(script)
  }
  window.Intercom('boot', { app_id: appId })
}

function callWidget(...call: unknown[]) {
  if (!window.Intercom) loadSupportChat()
  window.Intercom?.(...call)
}

export function bootSupportChat(user?: ChatUser | null) {
  if (!isPageOf()) return
  if (!window.Intercom) loadSupportChat()
  if (user)
    callWidget('update', {
      avatar: user.avatarUrl,
      user_id: user.uid,
      email: user.email,
      name: user.displayName,
    })
}

/** The widget would show the next person the conversations of the user whom it was told of. */
export function endSupportChat() {
  window.Intercom?.('shutdown')
  window.Intercom?.('boot', { app_id: runtimeConfig.intercomAppId })
}

export const showSupportChat = () => callWidget('show')

/** Opens a new message to the support, which the user completes and sends. */
export const writeToSupport = (text: string) => callWidget('showNewMessage', text)

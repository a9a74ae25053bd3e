// Stands in for the provider's frame: it hands the outcome of a sign-in window or redirect to the client library.
;(() => {
  const storedEvent = 'identityEvent'
  const nothing = { type: 'unknown', error: { code: 'auth/no-auth-event' } }
  const frame = {
    restyle: async () => {},
    ping: async () => {},
    register(_name, onEvent) {
      const deliver = (authEvent) => onEvent({ type: 'authEvent', authEvent })
      new BroadcastChannel(storedEvent).onmessage = ({ data }) => deliver(data)
      const stored = sessionStorage.getItem(storedEvent)
      sessionStorage.removeItem(storedEvent)
      setTimeout(() => deliver(stored ? JSON.parse(stored) : nothing))
    },
    send(_name, _message, onAnswer) {
      // The library throws after it has read this answer.
      try {
        onAnswer([{ webStorageSupport: true }])
      } catch {}
    },
  }
  window.gapi = {
    iframes: {
      Iframe: Object,
      CROSS_ORIGIN_IFRAMES_FILTER: 'any',
      getContext: () => ({ open: (_options, onReady) => onReady(frame) }),
    },
  }
})()

/** Runs whenever there may be a connection again, until the function that it returns is called. */
export function onReconnect(run: () => void) {
  const listener = () => {
    if (!document.hidden) run()
  }
  addEventListener('online', listener)
  document.addEventListener('visibilitychange', listener)
  return () => {
    removeEventListener('online', listener)
    document.removeEventListener('visibilitychange', listener)
  }
}

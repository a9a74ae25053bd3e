/** Keeps a dialog named after its first heading, whichever piece of its content draws that. Gives the way to stop. */
export function nameByHeading(dialog: HTMLElement) {
  const name = () => dialog.setAttribute('aria-label', dialog.querySelector('h1, h2, h3')?.textContent ?? '')
  name()
  const changes = new MutationObserver(name)
  changes.observe(dialog, { subtree: true, childList: true, characterData: true })
  return () => changes.disconnect()
}

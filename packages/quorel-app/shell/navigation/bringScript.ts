/**
 * Fetches a script, and tells whether it came. Asked for as a module, by an `import` or a link, one that has failed once
 * fails for the whole visit in most browsers. `index.html` has this as text.
 */
export async function bringScript(href: string) {
  const answer = await fetch(href).catch(() => null)
  const hasCome = !!answer?.ok && !!(await answer.arrayBuffer().catch(() => null))
  // The browser compiles it while others arrive. In Safari a link that fails does so even after a reload.
  if (hasCome && /Chrom(e|ium)\//.test(navigator.userAgent))
    document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', href }))
  return hasCome
}

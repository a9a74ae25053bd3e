import type { Plugin } from 'vite'

/** By the end of a module's path: what it says, and what the build has in its place. */
const changes: [module: string, said: string, meant: string][] = [
  // Each element of the page has a second component, whose effect adds its styles. Here its own drawing adds them.
  [
    'emotion-styled-base.browser.esm.js',
    `return /*#__PURE__*/React.createElement(React.Fragment, null, /*#__PURE__*/React.createElement(Insertion, {
        cache: cache,
        serialized: serialized,
        isStringTag: typeof FinalTag === 'string'
      }), /*#__PURE__*/React.createElement(FinalTag, newProps));`,
    `registerStyles(cache, serialized, typeof FinalTag === 'string');
      insertStyles(cache, serialized, typeof FinalTag === 'string');
      return React.createElement(FinalTag, newProps);`,
  ],
  // Each button has thirteen handlers, each with an effect that keeps it the same. The page's elements need no such thing.
  [
    'ButtonBase/ButtonBase.mjs',
    'import useEventCallback from "../utils/useEventCallback.mjs";',
    'const useEventCallback = (handler) => handler;',
  ],
]

/** Makes the kit's widgets lighter to draw, and to take away. */
export const lightKit = (): Plugin => ({
  name: 'light-kit',
  apply: 'build',
  transform(code, id) {
    const change = changes.find(([module]) => id.endsWith(module))
    if (!change) return
    const [module, said, meant] = change
    if (!code.includes(said))
      this.error(`${module} has changed: look again at what is put in place of its parts`)
    return { code: code.replace(said, () => meant), map: null }
  },
})

import { createTheme, type Theme } from '@mui/material/styles'

let theme: Theme | undefined

/** The kit's own theme, for a widget outside of ours. There is none on screen, so it isn't built as the kit loads. */
export default new Proxy({} as Theme, {
  get(_, name) {
    theme ??= createTheme()
    return Reflect.get(theme, name)
  },
})

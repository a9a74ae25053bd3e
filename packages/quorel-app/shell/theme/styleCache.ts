import createCache, { type StylisPlugin } from '@emotion/cache'
import { keepFirstStyles } from './storedStyles'

// What Safari 16.4 or Chrome 111 know only with a prefix.
const prefixed =
  /^(user-select|mask[\w-]*|background-clip|box-decoration-break|hyphens|text-size-adjust|text-decoration|backdrop-filter):/

// The library's own step writes the forms of browsers long gone too, which doubles the time to add a style.
const addPrefix: StylisPlugin = (element) => {
  if (element.type === 'decl' && prefixed.test(element.value))
    element.return = `-webkit-${element.value}${element.value}`
}

export const styleCache = createCache({ key: 'css', stylisPlugins: [addPrefix] })

// When keyframes join a sheet, Chromium styles anew all that the sheet applies to. So they get one of their own.
const { sheet } = styleCache
const keyframesSheet = createCache({ key: 'keyframes' }).sheet
const insertRule = sheet.insert.bind(sheet)
sheet.insert = (rule) => (rule.startsWith('@keyframes') ? keyframesSheet.insert(rule) : insertRule(rule))
keepFirstStyles(styleCache)

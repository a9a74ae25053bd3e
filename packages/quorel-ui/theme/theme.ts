import { createKitTheme } from './createKitTheme.ts'
import { lightPalette } from './palettes.ts'

export const theme = createKitTheme(lightPalette)

export { theme as artistTheme } from './theme.ts'

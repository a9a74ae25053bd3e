import { safeDecode } from './matchPath'
/** Fills "{uid}" and the like in an address, each name once. */
export const fillTemplate = (template: string, values: Record<string, string | number>) =>
  Object.entries(values).reduce(
    (text, [key, value]) => text.replace(`{${key}}`, () => String(value)),
    template,
  )

/** Encodes an address unless it is encoded already. */
export const safeEncodeUri = <Text extends string | null | undefined>(text: Text) =>
  text && safeDecode(text) === text ? encodeURI(text) : text

export const isHttpUrl = (text: string) => /^https?:\/\/[^/]/i.test(text)

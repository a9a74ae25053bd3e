import type { Texts } from './lookup.ts'

/** A tenant's text replaces the common one of its name; a group of texts goes into the namespace of its name. */
export function withTenantTexts(texts: Texts, tenant: Texts): Texts {
  const entries = Object.entries(tenant)
  return merge(texts, {
    ...Object.fromEntries(entries.filter(([, value]) => typeof value === 'object')),
    common: Object.fromEntries(entries.filter(([, value]) => typeof value === 'string')),
  })
}

function merge(base: Texts | string | undefined, over: Texts): Texts {
  const result = typeof base === 'object' ? { ...base } : {}
  for (const [key, value] of Object.entries(over))
    result[key] = typeof value === 'string' ? value : merge(result[key], value)
  return result
}

export function findBrowser(): string | undefined
export function hasWebkit(): boolean

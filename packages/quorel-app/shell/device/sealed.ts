const bytesOf = (text: string) => new TextEncoder().encode(text)
const toText = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes))
const fromText = (text: string) => Uint8Array.from(atob(text), (sign) => sign.charCodeAt(0))

/** A page on plain http has no ciphers, and a phone's application may have none either. */
export const canSeal = () => !!crypto.subtle

const hash = async (text: string) => new Uint8Array(await crypto.subtle.digest('SHA-256', bytesOf(text)))
const keyOf = async (secret: string) =>
  crypto.subtle.importKey('raw', await hash(secret), 'AES-GCM', false, ['encrypt', 'decrypt'])

/** A name that tells nobody what it stands for. */
export const hashOf = async (text: string) => toText(await hash(text))

const ivLength = 12

/** Writes a value so that only the same secret opens it again. */
export async function seal(value: unknown, secret: string) {
  const iv = crypto.getRandomValues(new Uint8Array(ivLength))
  const content = bytesOf(JSON.stringify(value))
  const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await keyOf(secret), content)
  return toText(new Uint8Array([...iv, ...new Uint8Array(sealed)]))
}

export async function unseal<Value>(text: string, secret: string): Promise<Value> {
  const sealed = fromText(text)
  const [iv, content] = [sealed.slice(0, ivLength), sealed.slice(ivLength)]
  const opened = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await keyOf(secret), content)
  return JSON.parse(new TextDecoder().decode(opened))
}

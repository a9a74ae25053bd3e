const toAddress = (path: string) =>
  new URL(`${import.meta.env.QUOREL_POSTAL_CODE_URL}/api/${path}`, location.origin)

interface PostalAddress {
  /** Prefecture, city and town. */
  address1?: string | null
  address2?: string | null
  address3?: string | null
}

export const postalCodeLookupClient = {
  /** The addresses of a code as typed; `results` is empty or missing when there are none. */
  async search(zipcode: string): Promise<{ results?: PostalAddress[] | null }> {
    const address = toAddress('search')
    address.searchParams.set('zipcode', zipcode)
    const response = await fetch(address)
    if (!response.ok) throw new Error(`Postal code lookup answered ${response.status}`)
    return response.json()
  },
}

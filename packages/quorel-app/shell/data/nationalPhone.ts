import { makeVar } from '@apollo/client'

type Format = (phone: string) => string

const storedForm: Format = (phone) => phone
const format = makeVar(storedForm)
let isAsked = false

// The numbering plans of the world are heavy, and only the artists' business pages need them.
async function loadPlans() {
  isAsked = true
  const { parsePhoneNumberFromString: parse } = await import('libphonenumber-js/min')
  format((phone) => parse(phone)?.formatNational().replaceAll('-', '') ?? phone)
}

/** An international phone number as it is dialled in its country; as it is stored until the plans are loaded. */
export function nationalPhone(phone?: string | null) {
  if (!phone) return ''
  if (!isAsked) loadPlans()
  return format()(phone)
}

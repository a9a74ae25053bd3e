import { afterEach, expect, test, vi } from 'vitest'
import { reportConversion, reportVisit } from './AffiliateConversionTag'

const settings = {
  host: 'ads.example.com',
  advertiserId: 'abc123',
  groupId: 7,
  visitIdPrefix: 'visit ',
  actionIdPrefix: 'action',
}

afterEach(() => {
  vi.restoreAllMocks()
  delete window.fpcAction
})

function added(report: typeof reportVisit) {
  // Kept off the page, which would fetch it.
  vi.spyOn(document.head, 'appendChild').mockImplementation((script) => script)
  return report(settings)
}

test('the cookie script can find its own element and the ids on it', () => {
  const script = added(reportVisit)
  expect(new URL(script.src).searchParams.get('scriptId')).toBe(script.id)
  expect({ ...script.dataset }).toEqual({ uqid: 'abc123', gid: '7' })
})

test('a conversion is reported when its script has come, with nothing of the buyer', () => {
  const script = added(reportConversion)
  const calls: unknown[][] = []
  window.fpcAction = (id) => ({ groupAction: (...values) => calls.push([id, ...values]) })
  script.dispatchEvent(new Event('load'))
  expect(calls).toEqual([[script.id, 7, '', ['', ''], '', '', 'abc123']])
})

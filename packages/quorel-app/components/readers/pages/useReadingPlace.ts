import { useEffect, useState } from 'react'
import { getMagazineHistory, setMagazineHistory } from '#/shell/device/preferences'
import { reportError } from '#/shell/services/crashReporting'
import { placeInRecord, placeToResume, type RecordForm, withinSlides } from './pageRules'

const report = (error: unknown) => reportError(error, 'saveReadingHistory')

/** The slide on screen, kept in the device's reading record. It is undefined until the record is read. */
export function useReadingPlace(form: RecordForm, itemId: string, slideCount: number) {
  const [place, setPlace] = useState<number>()

  useEffect(() => {
    let isWanted = true
    getMagazineHistory().then((record) => {
      if (!isWanted) return
      const resumed = placeToResume(form, record, itemId)
      setPlace(resumed ?? 0)
      if (resumed === undefined || record.open) return
      setMagazineHistory({ numPages: 0, activeIndex: 0, ...record, itemId, open: true }).catch(report)
    })
    return () => {
      isWanted = false
    }
  }, [form, itemId])

  // Without slides the stored place stands: closing a PDF that didn't load must not lose it.
  const index = place !== undefined && slideCount ? withinSlides(place, slideCount) : place

  const saveReadingHistory = (at: number, open: boolean) =>
    void setMagazineHistory({ itemId, ...placeInRecord(form, at, slideCount), open }).catch(report)

  return {
    index,
    goTo(wanted: number) {
      const next = withinSlides(wanted, slideCount)
      if (next === index) return
      setPlace(next)
      saveReadingHistory(next, true)
    },
    markClosed() {
      if (index !== undefined) saveReadingHistory(index, false)
    },
  }
}

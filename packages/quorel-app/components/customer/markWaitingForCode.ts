import { getPreSaleApplication, setPreSaleApplication } from '#/shell/device/preferences'

/** Says whether the page of the SMS code leads back into the saved pre-sale application. */
export async function markWaitingForCode(isWaitingForCode: boolean) {
  const saved = await getPreSaleApplication()
  if (saved) await setPreSaleApplication({ ...saved, isWaitingForCode })
}

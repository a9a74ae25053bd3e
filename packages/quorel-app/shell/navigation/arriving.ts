let arriving = false

/** The next page is being drawn, in one go. */
export const isArriving = () => arriving

export const setArriving = (next: boolean) => {
  arriving = next
}

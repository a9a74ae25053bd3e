/** The service's number, a picker's text, or the date that the rules make of either. */
export type Moment = number | string | Date | null

export const toInstant = (moment?: Moment) => (moment ? new Date(moment).toISOString() : null)

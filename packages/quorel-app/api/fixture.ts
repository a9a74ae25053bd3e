import type { DeepPartial } from '@apollo/client/utilities'

/** For tests: a record of which only these fields matter. */
export const fixture = <Whole>(fields: DeepPartial<Whole>) => fields as Whole

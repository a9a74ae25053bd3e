import type Joi from 'joi'

/** The sign-up asks for both, the first profile for what is still missing. */
export const artistFields = (joi: Joi.Root) => ({
  displayName: joi.string().max(50),
  accountId: joi.string().pattern(/^\w+$/).max(20),
})

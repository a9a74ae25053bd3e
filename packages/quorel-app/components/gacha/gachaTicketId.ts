import { runtimeConfig } from '#/shell/config/runtimeConfig'

/** An organization has one kind of ticket, good for all its gachas. */
export const gachaTicketId = `organization:${runtimeConfig.organizationId}`

import { page } from '#/components/page'
import { IntegrationsTemplate } from './IntegrationsTemplate'
import { useIntegrations } from './useIntegrations'

export default page(useIntegrations, IntegrationsTemplate)

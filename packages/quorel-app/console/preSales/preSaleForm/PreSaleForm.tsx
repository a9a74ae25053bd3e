import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { Fragment } from 'react'
import { PreSaleType } from '#/api/enumerations/pre-sales'
import type { ConsolePreSaleEditFragment } from '#/api/fragments/pre-sales.generated'
import { HelpLink } from '#/components/links/HelpLink'
import { ConsoleForm } from '#/console/shared/ConsoleForm'
import { useTranslator } from '#/i18n/useTranslator'
import type { Loaded } from '#/shell/data/useLoaded'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { preSaleFields } from './preSaleFields'
import { preSaleRows } from './preSaleRows'
import { type PreSaleValues, preSaleSchema, toPreSaleValues } from './preSaleValues'

interface PreSaleFormProps {
  type: PreSaleType
  eventId: string
  /** Both are left out to create. `stored` stays when the pre-sale is deleted meanwhile. */
  preSale?: Loaded<ConsolePreSaleEditFragment>
  stored?: ConsolePreSaleEditFragment
  heading: string
  help: string
  success: string
  onSubmit: (values: PreSaleValues) => Promise<unknown>
}

export function PreSaleForm({ type, eventId, preSale, stored, onSubmit, ...texts }: PreSaleFormProps) {
  const { heading, help, success } = texts
  const { t } = useTranslator(
    stored && type === PreSaleType.Lottery ? 'consolePreSaleEdit' : 'consolePreSaleCreate',
  )
  const { router } = useRouteNavigation()
  return (
    <>
      <Typography variant="h3" component="h2" sx={{ mt: 5, mb: 2 }}>
        {heading}
      </Typography>
      <HelpLink href={helpPageUrl('preSale')} sx={{ display: 'inline-flex', alignItems: 'center', gap: 1 }}>
        {help}
        <Icons.Help sx={{ fontSize: 16 }} />
      </HelpLink>
      <ConsoleForm<PreSaleValues, ConsolePreSaleEditFragment>
        namespace="consolePreSaleCreate"
        schema={preSaleSchema(type, !!stored)}
        defaultValues={toPreSaleValues(type, stored)}
        edit={preSale && { of: preSale, toValues: (record) => toPreSaleValues(type, record) }}
        onSave={(values) => onSubmit(values)}
        success={success}
        // A pre-sale may have outlived its event.
        leave={
          eventId === '#'
            ? undefined
            : () => router.push(generatePath(routes.ConsoleTavrineEventDetail, { eventId }))
        }
        submit={{ validOnly: true }}
      >
        {preSaleRows[type].map(({ name, control, heading, description, locked }) => {
          const Field = preSaleFields[control]
          return (
            <Fragment key={name}>
              {heading && (
                <Typography variant="h5" component="h3" sx={{ mb: 3 }}>
                  {t(heading)}
                </Typography>
              )}
              <Field
                name={name}
                control={control}
                disabled={locked && !!stored}
                description={description && t(description)}
              />
            </Fragment>
          )
        })}
      </ConsoleForm>
    </>
  )
}

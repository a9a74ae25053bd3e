/*
 * Adapts the shared text and switch fields to the item form and supplies the heading and remove
 * button used by its lists of rows. The fields accept only names that are paths into the form's
 * values, so a misspelt path fails to compile. The number field builds on the text field and hands
 * its value on as text, which leaves reading it as a number to validation. RowsHeader and
 * RemoveRowButton take their texts from useItemForm and therefore must be rendered inside a
 * react-hook-form provider.
 */
import Box from '@mui/material/Box'
import IconButton from '@mui/material/IconButton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { visuallyHidden } from '@mui/utils'
import { Icons } from 'quorel-ui'
import type { ComponentProps, ReactNode } from 'react'
import { TextInputField } from '#/components/forms/fields'
import { HelpLink } from '#/components/links/HelpLink'
import { SwitchField, type SwitchFieldProps } from '#/console/shared/SwitchField'
import { type ItemField, useItemForm } from './itemFormContext'

/**
 * The intersection narrows the shared field's `name` to the paths of this form.
 */
type TextProps = ComponentProps<typeof TextInputField> & {
  name: ItemField
  /** For screen readers alone, where nothing stands over the field. */
  hiddenTitle?: string
}

/**
 * The caller's props are spread last, so a `titleProps` or `sx` passed in replaces the one built
 * here as a whole and isn't merged with it.
 */
export const ItemFormTextField = ({ hiddenTitle, ...props }: TextProps) => (
  <TextInputField
    titleProps={
      hiddenTitle ? { children: hiddenTitle, style: visuallyHidden } : { variant: 'h5', color: 'textPrimary' }
    }
    sx={{ mb: 0, minWidth: 0, ...(hiddenTitle && { mt: 0 }) }}
    {...props}
  />
)

/** Not a number input: that changes under the mouse wheel, and reports a slip as an empty field. */
export const ItemFormNumberField = (props: TextProps) => (
  <ItemFormTextField
    inputMode="numeric"
    autoComplete="off"
    // A new price gives way to the first digit: typed before it, 3000 would be 30000.
    onClick={({ target }) => target instanceof HTMLInputElement && target.value === '0' && target.select()}
    {...props}
  />
)

/**
 * The shared switch itself under a narrower type, not a wrapper around it; nothing is added at run
 * time.
 */
export const ItemFormToggleField: (props: SwitchFieldProps & { name: ItemField }) => ReactNode = SwitchField

export const ItemHelpLink = ({ href, children }: { href?: string; children: string }) => (
  <HelpLink href={href} sx={{ display: 'inline-flex', alignItems: 'center', gap: 1, alignSelf: 'start' }}>
    {children}
    <Icons.Help sx={{ fontSize: 14 }} />
  </HelpLink>
)

/**
 * Without `onAdd` the button is left out but its 40 pixel column stays, so the titles keep their
 * places above rows that end in a 40 pixel button.
 */
type RowsHeaderProps = { children: ReactNode; onAdd?: () => void; disabled?: boolean }

/** Over the rows of a list: what they hold, and the button that adds one. */
export function RowsHeader({ children, onAdd, disabled }: RowsHeaderProps) {
  const { t } = useItemForm()
  return (
    <Stack
      direction="row"
      sx={{ alignItems: 'center', minHeight: 48, gap: 3, borderBottom: 1, borderColor: 'grey.100' }}
    >
      <Typography variant="subtitle2" component="div" color="textSecondary" sx={{ display: 'flex', flex: 1 }}>
        {children}
      </Typography>
      <Box sx={{ width: 40, textAlign: 'center' }}>
        {onAdd && (
          <IconButton
            size="small"
            aria-label={t('add')}
            disabled={disabled}
            onClick={onAdd}
            sx={{ '&, &:hover': { color: 'common.white', bgcolor: 'primary.main' } }}
          >
            <Icons.Plus color="inherit" />
          </IconButton>
        )}
      </Box>
    </Stack>
  )
}

/**
 * `sx` comes after the spread and is not among the props, so the size holds and matches the last
 * column of RowsHeader.
 */
export function RemoveRowButton(props: { onClick: () => void; disabled?: boolean }) {
  const { t } = useItemForm()
  return (
    <IconButton aria-label={t('remove')} {...props} sx={{ width: 40, height: 40, color: 'text.secondary' }}>
      <Icons.Trash color="inherit" />
    </IconButton>
  )
}

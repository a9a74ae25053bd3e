import { Image } from 'quorel-ui'
import type { ComponentProps } from 'react'
import { runtimeConfig } from '#/shell/config/runtimeConfig'

const folders = { app: runtimeConfig.appStorageUrl, common: runtimeConfig.commonStorageUrl }

/** A picture of the tenant's folder, or of the one that all tenants share. */
export const StorageImage = ({
  src = '',
  target = 'app',
  ...props
}: ComponentProps<typeof Image> & { target?: keyof typeof folders }) => (
  <Image {...props} src={new URL(src, folders[target]).href} />
)

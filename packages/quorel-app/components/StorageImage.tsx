import { Image, type ImageProps } from 'quorel-ui'
import { runtimeConfig } from '#/shell/config/runtimeConfig'

const folders = { app: runtimeConfig.appStorageUrl, common: runtimeConfig.commonStorageUrl }

/** A picture of the tenant's folder, or of the one that all tenants share. */
export const StorageImage = ({
  src = '',
  target = 'app',
  ...props
}: ImageProps & { target?: keyof typeof folders }) => (
  <Image {...props} src={new URL(src, folders[target]).href} />
)

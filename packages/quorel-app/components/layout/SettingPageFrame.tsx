import { BaseLayout, type BaseLayoutProps } from './BaseLayout'
import { PageMeta } from './PageMeta'

interface Props extends Pick<BaseLayoutProps, 'margin' | 'children'> {
  title: string
  /** The menu that the page belongs to: the way back when there is no other. */
  parent: string
}

export function SettingPageFrame({ title, parent, margin, children }: Props) {
  return (
    <BaseLayout margin={margin} header={{ title, back: true, defaultBackPage: parent }}>
      <PageMeta />
      {children}
    </BaseLayout>
  )
}

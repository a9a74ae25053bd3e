import { SnsIcons } from 'quorel-ui'

/** In the order in which they are listed and offered. */
export const snsNetworks = {
  instagram: { name: 'Instagram', Icon: SnsIcons.Instagram },
  twitter: { name: 'Twitter', Icon: SnsIcons.Twitter },
  tiktok: { name: 'Tiktok', Icon: SnsIcons.Tiktok },
  facebook: { name: 'Facebook', Icon: SnsIcons.Facebook },
  youtube: { name: 'Youtube', Icon: SnsIcons.Youtube },
}

export type SnsType = keyof typeof snsNetworks

export const snsTypes = Object.keys(snsNetworks) as SnsType[]

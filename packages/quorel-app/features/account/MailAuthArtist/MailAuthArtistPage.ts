import { page } from '#/components/page'
import { MailAuthArtistTemplate } from './MailAuthArtistTemplate'
import { useMailAuthArtist } from './useMailAuthArtist'

export default page(useMailAuthArtist, MailAuthArtistTemplate)

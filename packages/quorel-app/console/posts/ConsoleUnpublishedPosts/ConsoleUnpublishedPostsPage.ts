import { page } from '#/components/page'
import { ConsoleUnpublishedPostsTemplate } from './ConsoleUnpublishedPostsTemplate'
import { useConsoleUnpublishedPosts } from './useConsoleUnpublishedPosts'

export default page(useConsoleUnpublishedPosts, ConsoleUnpublishedPostsTemplate)

/*
 * Joins the customer list's state hook to its template as a page.
 */
import { page } from '#/components/page'
import { ConsoleUsersTemplate } from './ConsoleUsersTemplate'
import { useConsoleUsers } from './useConsoleUsers'

export default page(useConsoleUsers, ConsoleUsersTemplate)

import { page } from '#/components/page'
import { ResaleApplicationCreateCompletionTemplate } from './ResaleApplicationCreateCompletionTemplate'
import { useResaleApplicationCreateCompletion } from './useResaleApplicationCreateCompletion'

export default page(useResaleApplicationCreateCompletion, ResaleApplicationCreateCompletionTemplate)

export { DeactivationCompletionTemplate as default } from './DeactivationCompletionTemplate'

export { DeactivationTemplate as default } from './DeactivationTemplate'

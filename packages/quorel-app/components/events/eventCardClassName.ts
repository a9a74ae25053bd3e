export const eventCardClassName = 'eventCard'

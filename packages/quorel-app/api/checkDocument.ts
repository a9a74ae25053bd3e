export const checkDocument = () => {}

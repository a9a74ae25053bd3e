// Addresses carry reset codes and pre-sale tokens in their query, which no outside service may learn.
export const withoutQuery = (text: string) =>
  text.replace(
    /((?:[a-z][\w+.-]*:\/\/|(?<![^\s"'(=])\/)[^\s?#"')]*)[?#][^\s"')]*|^\?\S+/gi,
    (_, address = '') => address,
  )

type Digit = '0' | '1' | '2' | '3' | '4' | '5' | '6' | '7' | '8' | '9'

/** `trade_call` becomes `TradeCall`; a digit keeps its underscore: `photo_2l` becomes `Photo_2l`. */
type MemberName<Wire extends string> = Wire extends `${infer Word}_${infer Rest}`
  ? `${Capitalize<Word>}${Rest extends `${Digit}${string}` ? '_' : ''}${MemberName<Rest>}`
  : Capitalize<Wire>

/** The table of an enumeration: every value that the service knows, under its name. */
export type Members<Wire extends string> = { readonly [Value in Wire as MemberName<Value>]: Value }

/** With `force` a request goes out although the same one was sent a moment ago. */
export type ForceOption = { force?: boolean } | undefined;

/** With `force`, the request is sent even if the same request was sent a moment ago. */
export type ForceOption = { force?: boolean } | undefined;

/** What is left to send when a text has arrived: the guest may have written on meanwhile. */
export const withoutSent = (text: string, sent: string) =>
  text.startsWith(sent) ? text.slice(sent.length).trimStart() : text;

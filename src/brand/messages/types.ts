/** Message in ICU message syntax. The app always shows the `defaultMessage`. The `id` only identifies the message. */
export interface MessageDescriptor {
  id: string;
  defaultMessage: string;
}

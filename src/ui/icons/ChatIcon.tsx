import { createIcon } from "./createIcon";

export const ChatIcon = createIcon(
  <path d="M20.5 11.5c0 4.1-3.8 7.25-8.5 7.25-1 0-2-.15-2.9-.4L4.5 20l1.2-3.7c-1.4-1.3-2.2-3-2.2-4.8 0-4.1 3.8-7.25 8.5-7.25s8.5 3.15 8.5 7.25z M8.25 10h7.5M8.25 13h4.75" />,
);

export { default as emptyInboxImage } from "./emptyInbox.svg?no-inline";

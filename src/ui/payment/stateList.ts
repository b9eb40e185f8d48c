import { appMessages } from "#brand/messages/appMessages";
import { stateOptions } from "../fields/options/stateOptions";

/** The states and territories of the United States, for the address of a card. */
export const stateList = [
  { label: appMessages.selectState.defaultMessage, value: "" },
  ...stateOptions("us").filter(({ value }) => value),
];

import { appMessages } from "#brand/messages/appMessages";
import { stateOptions } from "../fields/options/stateOptions";

/** States and territories of the United States, for a billing address. */
export const stateList = [
  { label: appMessages.selectState.defaultMessage, value: "" },
  ...stateOptions("us").filter(({ value }) => value),
];

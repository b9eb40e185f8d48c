import { appMessages } from "#brand/messages/appMessages";
import { stateOptions } from "../fields/options/stateOptions";

/** States and territories of the United States, and the codes of its military addresses, for a billing address. */
export const stateList = [
  { label: appMessages.selectState.defaultMessage, value: "" },
  ...stateOptions("us").filter(({ value }) => value),
  { label: "Armed Forces Americas", value: "AA" },
  { label: "Armed Forces Europe", value: "AE" },
  { label: "Armed Forces Pacific", value: "AP" },
];

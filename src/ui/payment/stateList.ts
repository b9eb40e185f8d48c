import { appMessages } from "#brand/messages/appMessages";
import { stateOptions } from "../fields/options/stateOptions";

/** States, territories and military address codes of the United States, for a billing address. */
export const stateList = [
  { label: appMessages.selectState.defaultMessage, value: "" },
  ...stateOptions("us").filter(({ value }) => value),
  { label: "Armed Forces Americas", value: "AA" },
  { label: "Armed Forces Europe", value: "AE" },
  { label: "Armed Forces Pacific", value: "AP" },
];

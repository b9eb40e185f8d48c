import { expect, test } from "vitest";
import { mergeConversationMessages } from "./mergeConversationMessages";

test("merges chat messages in chronological order, without duplicates", () => {
  const message = (id: string, sentAt: number) => ({ id, sentAt }) as never;
  const first = mergeConversationMessages({}, "c", [message("b", 2), message("a", 1)]);
  expect(mergeConversationMessages(first, "c", message("b", 2)).c?.map(({ id }) => id)).toEqual(["a", "b"]);
});

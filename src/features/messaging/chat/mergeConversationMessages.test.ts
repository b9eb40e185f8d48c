import { expect, test } from "vitest";
import { mergeConversationMessages } from "./mergeConversationMessages";

test("merges chat messages in chronological order, without duplicates", () => {
  const createMessage = (id: string, sentAt: number) => ({ id, sentAt }) as never;
  const first = mergeConversationMessages({}, "c", [createMessage("b", 2), createMessage("a", 1)]);
  expect(mergeConversationMessages(first, "c", createMessage("b", 2)).c?.map(({ id }) => id)).toEqual(["a", "b"]);
});

import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { hasText } from "#core/fieldChecks";

export interface FeedbackValues {
  feedback: string;
  contactUser: boolean;
  /** Whether the app doesn't know who the guest is. */
  anonymous: boolean;
  name: string;
  suite: string;
}

/** Returns an error for each missing field, in the order of the form. */
export function findFeedbackErrors({ feedback, anonymous, contactUser, suite }: FeedbackValues) {
  const errors: Record<string, MessageDescriptor> = {};
  if (!hasText(feedback)) errors.feedback = appMessages.submitFeedbackRequired;
  if (anonymous && contactUser && !hasText(suite)) errors.suite = appMessages.submitSuiteRequired;
  return errors;
}

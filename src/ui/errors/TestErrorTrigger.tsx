import type { UiErrorLocation } from "./testErrors";

interface TestErrorTriggerProps {
  triggerAction: UiErrorLocation;
  error?: string;
}

/** Marks a place where a test error could be raised. Nothing arms it. */
export const TestErrorTrigger = (_props: TestErrorTriggerProps) => null;

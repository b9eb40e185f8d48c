import type { UiErrorLocation } from "./testErrors";

interface TestErrorTriggerProps {
  triggerAction: UiErrorLocation;
  error?: string;
}

/** Placeholder in a part of the screen where testers could trigger an error. It renders nothing and never throws. */
export const TestErrorTrigger = (_props: TestErrorTriggerProps) => null;

import type { UiErrorLocation } from "./testErrors";

interface TestErrorTriggerProps {
  triggerAction: UiErrorLocation;
  error?: string;
}

/**
 * Marks a part of the screen that has an error button on the test page. Renders nothing, because the app ignores the
 * actions of these buttons.
 */
export const TestErrorTrigger = (_props: TestErrorTriggerProps) => null;

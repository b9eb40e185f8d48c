import type { UiErrorLocation } from "./testErrors";

interface TestErrorTriggerProps {
  triggerAction: UiErrorLocation;
  error?: string;
}

/**
 * Marks a part of the screen for which the test page has an error button. Renders nothing, because the app doesn't
 * handle the actions that these buttons dispatch.
 */
export const TestErrorTrigger = (_props: TestErrorTriggerProps) => null;

import type { UiErrorLocation } from "./testErrors";

interface TestErrorTriggerProps {
  triggerAction: UiErrorLocation;
  error?: string;
}

/**
 * Placeholder for a component that throws test errors in a part of the screen. Renders nothing, because the app doesn't
 * handle the actions of the test page's error buttons.
 */
export const TestErrorTrigger = (_props: TestErrorTriggerProps) => null;

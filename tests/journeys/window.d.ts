interface PhoneCall {
  plugin: string;
  method: string;
  options?: Record<string, unknown>;
}

interface Window {
  /** The simulated phone, `simulator/phone.js`. Missing if the world has no `phone`. */
  phone: {
    /** All calls that the app has made to phone plugins since the page was loaded. */
    calls: PhoneCall[];
    emit(plugin: string, event: string, payload?: unknown): void;
    /** Sets the response to all later calls to a method. A function isn't kept when the page is reloaded. */
    answer(plugin: string, method: string, response: unknown): void;
    /** Presses the phone's Back button. */
    goBack(): void;
  };
}

import { useRef, useState } from "react";
import type { ErrorsByField } from "#forms/formState";
import type { ErrorAnnouncement } from "./AnnouncedErrors";

/** Puts the form-level error first. Leaves out the list of broken password rules, which is shown next to the field. */
function toAnnouncedErrors({ _error, ...fieldErrors }: ErrorsByField) {
  const errors = Object.entries({ ...(!!_error && { formErrors: _error }), ...fieldErrors });
  return Object.fromEntries(errors.filter(([, error]) => !Array.isArray(error))) as ErrorAnnouncement["errors"];
}

/**
 * Returns the errors that `AnnouncedErrors` shows after a failed submission, until the guest continues with the form.
 * Call `onInteraction` for each focus and key event in the form.
 */
export function useErrorAnnouncement() {
  const [announcement, setAnnouncement] = useState<ErrorAnnouncement>();
  // After a failed submission, the app itself focuses the first invalid field. This focus event must not remove the
  // list of errors.
  const isMovingFocusRef = useRef(false);

  const announce = (errors: ErrorsByField) => {
    setAnnouncement((previous) => ({ id: (previous?.id ?? 0) + 1, errors: toAnnouncedErrors(errors) }));
    isMovingFocusRef.current = true;
    setTimeout(() => {
      isMovingFocusRef.current = false;
    });
  };
  const clearAnnouncement = () => setAnnouncement(undefined);
  const onInteraction = () => {
    if (!isMovingFocusRef.current) clearAnnouncement();
  };
  return { announcement, announce, clearAnnouncement, onInteraction };
}

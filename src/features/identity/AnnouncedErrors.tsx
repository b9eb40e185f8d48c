import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { FormErrors } from "#ui/forms/FormErrors";

export interface ErrorAnnouncement {
  /** React key of the list. Changes after each failed submission so that screen readers read out the list again. */
  id: number;
  errors: Record<string, MessageDescriptor>;
}

/** Visually hidden list of form errors for screen readers. */
export const AnnouncedErrors = ({ announcement }: { announcement?: ErrorAnnouncement }) => (
  <div role="alert">
    {announcement && (
      <FormErrors
        key={announcement.id}
        errors={announcement.errors}
        label={appMessages.errorFormLabel}
        screenReaderOnly
      />
    )}
  </div>
);

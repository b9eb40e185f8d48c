import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { FormErrors } from "#ui/forms/FormErrors";

export interface ErrorAnnouncement {
  /** React key of the list. A second refused submit gets a new one, so that the list is read out again. */
  id: number;
  errors: Record<string, MessageDescriptor>;
}

/** List of a form's errors that only screen readers read out. */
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

import { useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { WAITING_FOR } from "#core/waitingFor";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { DIALOG_BUTTON } from "#ui/overlays/dialogButton";
import { NativeModal } from "#ui/overlays/NativeModal";
import { type MyCruiseVerificationProps, withMyCruiseVerification } from "#ui/overlays/withMyCruiseVerification";
import { type ContactFormValues, editContactInfo } from "../actions";
import { ContactEditButton } from "./ContactEditButton";
import { ContactInfoFields } from "./ContactInfoFields";
import { ContactInfoForm } from "./ContactInfoForm";
import { getContactFields } from "./getContactFields";
import { NestedListItem } from "./NestedListItem";
import { useContactEditing } from "./useContactEditing";
import { validateContactInfo } from "./validateContactInfo";

const SAVE_REQUESTS = [editContactInfo.type, WAITING_FOR.UPDATE_CONTACT_INFO];

/** Profile section with the guest's contact details. */
export const ContactInfoAccordion = withMyCruiseVerification(
  ({ verificationRequired, verifyMyCruise }: MyCruiseVerificationProps) => {
    const { formatMessage } = useIntl();
    const editing = useContactEditing(verificationRequired);
    const { isEditing } = editing;
    const fields = getContactFields(editing.contact, editing.storedValues, formatMessage);
    const isSaving = useIsWaitingFor(SAVE_REQUESTS);
    const [isOpen, setIsOpen] = useState(false);
    /** Changes that include a new email address. The guest must confirm them, because the address is also the login. */
    const [unconfirmedChanges, setUnconfirmedChanges] = useState<ContactFormValues>();

    const toggleEditing = () => {
      if (isEditing) return editing.discardChanges();
      verifyMyCruise({
        callback: editing.startEditing,
        message: formatMessage(appMessages.enterPasswordToUpdateInfo),
      });
    };
    const toggleRow = () => {
      setIsOpen(!isOpen);
      editing.discardChanges();
    };
    return (
      <>
        <LoadingOverlay display={isSaving} />
        <NestedListItem title={formatMessage(appMessages.contactInfo)} open={isOpen} onClick={toggleRow}>
          <ContactEditButton isEditing={isEditing} onClick={toggleEditing} />
          {isEditing ? (
            <ContactInfoForm
              form={FORM_NAMES.EDIT_CONTACT_INFO}
              fields={fields}
              initialValues={editing.initialValues}
              validate={validateContactInfo}
              onSubmit={(values) => {
                const changes = editing.getChanges(values);
                if (changes.email) setUnconfirmedChanges(changes);
                else editing.saveChanges(changes);
              }}
            />
          ) : (
            <ContactInfoFields edit={false} fields={fields} />
          )}
        </NestedListItem>
        <NativeModal
          type="CONFIRM"
          isOpen={!!unconfirmedChanges}
          title={formatMessage(appMessages.confirm)}
          message={formatMessage(appMessages.changeEmailWarning)}
          buttons={{ ok: { label: formatMessage(appMessages.submit) } }}
          onButtonPress={(code) => {
            if (code === DIALOG_BUTTON.FIRST && unconfirmedChanges) editing.saveChanges(unconfirmedChanges);
            else editing.stopEditing();
            setUnconfirmedChanges(undefined);
          }}
        />
      </>
    );
  },
);

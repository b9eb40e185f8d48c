import { useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { WAITING_FOR } from "#core/waitingFor";
import { selectFormValues } from "#forms/formSelectors";
import type { RootState } from "#state/RootState";
import { selectContactInfo, selectUserDetails } from "#state/selectors/account";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { DIALOG_BUTTON } from "#ui/overlays/dialogButton";
import { NativeModal } from "#ui/overlays/NativeModal";
import { type MyCruiseVerificationProps, withMyCruiseVerification } from "#ui/overlays/withMyCruiseVerification";
import { type ContactFormValues, editContactInfo } from "../actions";
import { ContactEditButton } from "./ContactEditButton";
import { ContactInfoFields } from "./ContactInfoFields";
import { ContactInfoForm } from "./ContactInfoForm";
import { getContactChanges, toContactFormValues } from "./getContactChanges";
import { getContactFields } from "./getContactFields";
import { NestedListItem } from "./NestedListItem";
import { validateContactInfo } from "./validateContactInfo";

const SAVE_REQUESTS = [editContactInfo.type, WAITING_FOR.UPDATE_CONTACT_INFO];

/** Section of the profile with the guest's contact data. */
export const ContactInfoAccordion = withMyCruiseVerification(
  ({ verificationRequired, verifyMyCruise }: MyCruiseVerificationProps) => {
    const { formatMessage } = useIntl();
    const dispatch = useDispatch();
    const { getState } = useStore<RootState>();
    const contact = useSelector(selectContactInfo);
    const details = useSelector(selectUserDetails);
    const storedValues = toContactFormValues(contact, details);
    const fields = getContactFields(contact, storedValues, formatMessage);
    const isSaving = useIsWaitingFor(SAVE_REQUESTS);
    const [isOpen, setIsOpen] = useState(false);
    const [isEditing, setIsEditing] = useState(false);
    /** Changes with a new email address. The guest must confirm them, because the address is also the login. */
    const [unconfirmedChanges, setUnconfirmedChanges] = useState<ContactFormValues>();
    /** Changes that aren't saved although the form is closed. The guest finds them in the form when it opens again. */
    const [unsavedChanges, setUnsavedChanges] = useState<ContactFormValues>();
    const getChanges = (values: ContactFormValues) => getContactChanges(values, contact, details);

    // The password check has expired while the form was open. Keep the changes and close the form.
    if (isEditing && verificationRequired) {
      setUnsavedChanges(getChanges(selectFormValues(getState(), FORM_NAMES.EDIT_CONTACT_INFO)));
      setIsEditing(false);
    }
    // The server has the changes now. Forget them, or they would replace later changes from another device.
    if (unsavedChanges && Object.keys(getChanges({ ...storedValues, ...unsavedChanges })).length === 0) {
      setUnsavedChanges(undefined);
    }

    const toggleEditing = () => {
      if (isEditing) {
        setUnsavedChanges(undefined);
        return setIsEditing(false);
      }
      verifyMyCruise({
        callback: () => setIsEditing(true),
        message: formatMessage(appMessages.enterPasswordToUpdateInfo),
      });
    };
    const save = (changes: ContactFormValues) => {
      dispatch(editContactInfo(changes));
      setUnsavedChanges(changes);
      setIsEditing(false);
    };
    const toggleRow = () => {
      setIsOpen(!isOpen);
      setIsEditing(false);
      setUnsavedChanges(undefined);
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
              initialValues={{ ...storedValues, ...unsavedChanges }}
              validate={validateContactInfo}
              onSubmit={(values) => {
                const changes = getChanges(values);
                if (changes.email) setUnconfirmedChanges(changes);
                else save(changes);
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
            if (code === DIALOG_BUTTON.FIRST && unconfirmedChanges) save(unconfirmedChanges);
            setUnconfirmedChanges(undefined);
            setIsEditing(false);
          }}
        />
      </>
    );
  },
);

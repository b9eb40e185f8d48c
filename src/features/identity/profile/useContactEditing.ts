import { useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { FORM_NAMES } from "#core/formNames";
import { selectFormValues } from "#forms/formSelectors";
import type { RootState } from "#state/RootState";
import { selectContactInfo, selectUserDetails } from "#state/selectors/account";
import { type ContactFormValues, editContactInfo } from "../actions";
import { getContactChanges, toContactFormValues } from "./getContactChanges";

/**
 * Opens, closes and saves the form for the guest's contact details. Set `isPasswordRequired` when the guest must enter
 * the password again. The form then closes, but its changes are kept.
 */
export function useContactEditing(isPasswordRequired: boolean) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const contact = useSelector(selectContactInfo);
  const details = useSelector(selectUserDetails);
  const storedValues = toContactFormValues(contact, details);
  const [isEditing, setIsEditing] = useState(false);
  /**
   * Changes that haven't reached the server yet, although the form is closed. They are restored when the form opens
   * again.
   */
  const [unsavedChanges, setUnsavedChanges] = useState<ContactFormValues>();
  const getChanges = (values: ContactFormValues) => getContactChanges(values, contact, details);

  if (isEditing && isPasswordRequired) {
    setUnsavedChanges(getChanges(selectFormValues(getState(), FORM_NAMES.EDIT_CONTACT_INFO)));
    setIsEditing(false);
  }
  // Forget the changes once the server has them. Otherwise, they would replace later changes from another device.
  if (unsavedChanges && Object.keys(getChanges({ ...storedValues, ...unsavedChanges })).length === 0) {
    setUnsavedChanges(undefined);
  }

  return {
    contact,
    storedValues,
    initialValues: { ...storedValues, ...unsavedChanges },
    isEditing,
    getChanges,
    startEditing: () => setIsEditing(true),
    /** Closes the form without saving. Keeps earlier changes that haven't reached the server. */
    stopEditing: () => setIsEditing(false),
    /** Closes the form without saving. Also forgets earlier changes that haven't reached the server. */
    discardChanges() {
      setUnsavedChanges(undefined);
      setIsEditing(false);
    },
    saveChanges(changes: ContactFormValues) {
      dispatch(editContactInfo(changes));
      setUnsavedChanges(changes);
      setIsEditing(false);
    },
  };
}

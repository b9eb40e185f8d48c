import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { isMessage } from "#brand/messages/isMessage";
import { useIntl } from "#brand/useIntl";
import { formActions } from "#forms/formActions";
import { olciModalActions } from "#state/slices/modals";
import { AlertModal } from "#ui/overlays/AlertModal";
import { refreshOlciData } from "../actions";
import { selectOlciModal } from "../selectors";

/** Dialog that appears when a wizard step couldn't be saved. */
export function OlciErrorModal() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { error, isOpen, formName } = useSelector(selectOlciModal);
  const close = () => {
    // Remove only the errors. The form keeps its values so that the guest can correct and submit them again.
    if (formName) dispatch(formActions.clearSubmitErrors(formName));
    dispatch(refreshOlciData({}));
    dispatch(olciModalActions.resetModalState());
  };
  return (
    <AlertModal
      isOpen={isOpen}
      displayCloseButton={false}
      title={formatMessage(appMessages.modalErrorTitle)}
      message={isMessage(error?.message) && formatMessage(error.message)}
      buttons={[{ label: formatMessage(appMessages.close) }]}
      onButtonPress={close}
    />
  );
}

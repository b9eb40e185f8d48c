import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { isMessage } from "#brand/messages/isMessage";
import { useIntl } from "#brand/useIntl";
import { formActions } from "#forms/formActions";
import { selectOlciModal } from "#state/selectors/modals";
import { olciModalActions } from "#state/slices/modals";
import { AlertModal } from "#ui/overlays/AlertModal";
import { refreshOlciData } from "../actions";

/** Says that a step wasn't saved. */
export function OlciErrorModal() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { error, isOpen, formName } = useSelector(selectOlciModal);
  const close = () => {
    // What was typed stays, to be looked over and sent again.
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

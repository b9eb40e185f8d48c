import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { NETWORK_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { Field } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { useFormState } from "#forms/useFormState";
import { selectNetworkState } from "#state/selectors/app";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { TextField } from "#ui/fields/TextField";
import { AppForm } from "#ui/forms/AppForm";
import { Body1 } from "#ui/text/Typography";
import { sendAnswer } from "../actions";
import { PasswordRecoveryActions, PasswordRecoveryLayout } from "./PasswordRecoveryLayout";
import { selectCurrentSecurityQuestion, selectForgotPasswordEmail, selectUserSecurityQuestions } from "./selectors";

interface SecurityAnswerValues {
  answer?: string;
}

const FORM_NAME = FORM_NAMES.SECURITY_QUESTIONS;

/** Page that asks the guest's security questions one by one until an answer is correct. */
export function SecurityQuestionsPage() {
  const dispatch = useDispatch();
  const email = useSelector(selectForgotPasswordEmail);
  const question = useSelector(selectUserSecurityQuestions)[useSelector(selectCurrentSecurityQuestion)];
  const error = useFormState(FORM_NAME, (state) => state.error);
  useEffect(() => {
    // After a wrong answer, the app clears the field and focuses the error message. Don't also report the field as
    // empty.
    if (error) dispatch(formActions.untouch(FORM_NAME, "answer"));
  }, [error, dispatch]);
  if (!question) return <NoSecurityQuestions />;
  return (
    <PasswordRecoveryLayout
      pageTitle={appMessages.securityQuestions}
      title={appMessages.answerSecurityQuestions}
      subtitle={appMessages.answerFollowingSecurityQuestions}
    >
      <AppForm<SecurityAnswerValues>
        form={FORM_NAME}
        isSubmittingAction={WAITING_FOR.SEND_SECURITY_ANSWER}
        validate={({ answer }) => (answer ? {} : { answer: appMessages.required })}
        onSubmit={({ answer = "" }) => dispatch(sendAnswer(answer.trim(), question.code, email))}
      >
        <Field
          name="answer"
          id="answer"
          component={TextField}
          autoComplete="off"
          autoFocus
          label={question.description}
        />
        <PasswordRecoveryActions />
      </AppForm>
    </PasswordRecoveryLayout>
  );
}

function NoSecurityQuestions() {
  const isOnShip = useSelector(selectNetworkState) === NETWORK_STATES.SHIP;
  return (
    <PasswordRecoveryLayout pageTitle={appMessages.securityQuestions} title={appMessages.securityQuestions}>
      <Body1 align="center" margin="0 0 2rem">
        <FormattedMessage {...(isOnShip ? appMessages.noSecurityQuestionsOnShip : appMessages.noSecurityQuestions)} />
      </Body1>
      <ButtonLink kind="PRIMARY_CTA" to="/forgotPassword/resetOptions" replace>
        <FormattedMessage {...appMessages.resetOptions} />
      </ButtonLink>
    </PasswordRecoveryLayout>
  );
}

import { useEffect, useMemo, useRef, useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useLocation, useNavigate, useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { selectFormValues } from "#forms/formSelectors";
import { withTrimmedValues } from "#forms/withTrimmedValues";
import type { RootState } from "#state/RootState";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { PageContainer } from "#ui/layout/PageContainer";
import { getSecretQuestionsAction, registerUserAction, registerUserMultiAuthAction } from "../actions";
import { useIsPasswordOptional } from "../passwordless/useIsPasswordOptional";
import type { RegistrationValues } from "./buildRegistrationBody";
import { type FormStep, MultiStepFormPage, type StepProps } from "./MultiStepFormPage";
import { RegistrationAccountStep } from "./RegistrationAccountStep";
import { RegistrationFinalStep } from "./RegistrationFinalStep";
import { selectSecretQuestionOptions } from "./selectors";

const FORM_NAME = FORM_NAMES.REGISTRATION;

/** Page where guests create an account. */
export function RegistrationPage() {
  const dispatch = useDispatch();
  const { step } = useParams();
  const isPasswordOptional = useIsPasswordOptional();
  const hasSecretQuestions = useSelector(selectSecretQuestionOptions).length > 0;
  // No page passes an id here. After the scan of a key card, the id is in `app.registration`.
  const { fidelioId } = useRef((useLocation().state ?? {}) as { fidelioId?: string }).current;
  const [ownIdError, setOwnIdError] = useState<string>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: try again in the last step, which needs the questions
  useEffect(() => {
    if (!hasSecretQuestions) dispatch(getSecretQuestionsAction());
  }, [hasSecretQuestions, step, dispatch]);
  useRedirectToFirstStep();

  // Create the components only once. If `component` were a new function at each render, React would remount the step.
  const steps = useMemo<FormStep[]>(
    () => [
      {
        header: appMessages.register,
        // This message is "Email and password".
        label: appMessages.registrationStepThreeLabel,
        component: (props: StepProps) => <RegistrationAccountStep {...props} setOwnIdError={setOwnIdError} />,
      },
      { header: appMessages.finalStep, label: appMessages.finalStep, component: RegistrationFinalStep },
    ],
    [],
  );
  const register = isPasswordOptional ? registerUserMultiAuthAction : registerUserAction;
  return (
    <PageContainer>
      <BackgroundPage>
        <MultiStepFormPage
          form={FORM_NAME}
          title={appMessages.accountRegistration}
          steps={steps}
          initialValues={{
            countryCode: "us",
            marketingOptIn: false,
            termsOfUse: false,
            ...(fidelioId && { fidelioId }),
            ownIdData: "",
          }}
          ownIdError={ownIdError}
          onSubmit={withTrimmedValues((values) => dispatch(register(FORM_NAME, values)))}
        />
      </BackgroundPage>
    </PageContainer>
  );
}

/**
 * Opens the first step if its values are missing, e.g. after a reload. Otherwise, the guest could fill in the last step
 * but not register.
 */
function useRedirectToFirstStep() {
  const { getState } = useStore<RootState>();
  const navigate = useNavigate();
  const { step } = useParams();
  // biome-ignore lint/correctness/useExhaustiveDependencies: run only when the step opens
  useEffect(() => {
    const { username, password, ownIdData }: RegistrationValues = selectFormValues(getState(), FORM_NAME);
    if (step === "1" && !(username && (password || ownIdData))) {
      navigate("../0", { relative: "path", replace: true });
    }
  }, [step]);
}

import { useEffect } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useLocation } from "react-router";
import { ANALYTICS_EVENTS } from "#analytics/analyticsVocabulary";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { withTrimmedTexts } from "#forms/withTrimmedTexts";
import { cartActions } from "#state/actions/cart";
import { fetchPurchasesAction } from "#state/actions/purchases";
import { analyticsLogEvent } from "#state/actions/tracking";
import type { RootState } from "#state/RootState";
import { selectContactInfo } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectCartItemList } from "#state/selectors/cruise";
import type { PurchaseOrder } from "#state/shapes/purchases";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { AppForm } from "#ui/forms/AppForm";
import { useFormValues } from "#ui/hooks/useFormValues";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { useGoBack } from "#ui/overlays/useGoBack";
import { BillingInfoFields } from "#ui/payment/BillingInfoFields";
import { HostedCardFields } from "#ui/payment/HostedCardFields";
import { usePaymentSession } from "#ui/payment/PaymentSessionContext";
import { H3 } from "#ui/text/Typography";
import { purchaseReopened } from "../actions";
import { purchaseAction } from "../purchaseAction";
import { selectIsPaying } from "../purchaseAnswers";
import { type PaymentValues, validatePurchase } from "../validatePurchase";
import { PurchaseSummary } from "./PurchaseSummary";
import { TermsOfUseField } from "./TermsOfUseField";

const { MASTERCARD_PAYMENT } = FORM_NAMES;

const FORM_ID = "mastercardForm";

/** Takes a card for what another page sells, which hands it over as the location's state (`PurchaseOrder`). */
export function PaymentPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.purchase));
  const dispatch = useDispatch();
  const goBack = useGoBack();
  const order = useLocation().state as PurchaseOrder | null;
  const { startSession } = usePaymentSession();

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each visit
  useEffect(() => {
    if (!order) return goBack();
    if (order.type === "cart") dispatch(analyticsLogEvent(ANALYTICS_EVENTS.APP_CART_CHECKOUT));
    return startSession();
  }, []);

  return order && <Payment order={order} />;
}

function Payment({ order }: { order: PurchaseOrder }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const { currentSessionInfo, readyToPurchase, showCountdown } = usePaymentSession();
  const hasPromotions = !!useSelector(selectFeatureFlags).PROMOTIONS;
  const contact = useSelector(selectContactInfo);
  const values: PaymentValues = useFormValues(MASTERCARD_PAYMENT);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each visit
  useEffect(() => {
    dispatch(purchaseReopened(purchaseAction(order, currentSessionInfo, {}, store.getState())));
    // Whether a table was paid is told by the seats that the guests have had there before.
    dispatch(fetchPurchasesAction());
  }, []);
  const { send, isHeldBack } = usePatientDispatch(
    order.type === "cart" ? cartActions.purchaseCartItems.type : WAITING_FOR.MASTERCARD_GATEWAY_PURCHASE,
  );
  const isPaying = useSelector(selectIsPaying) || isHeldBack;
  // The cart may have been emptied on another phone, or here before the guest came forward again.
  const isEmpty = useSelector((state: RootState) => order.type === "cart" && !selectCartItemList(state).length);

  const copyHomeAddress = () => {
    const { firstName, lastName, addressLine1, addressLine2, city, country, state, zip, phoneNumber } = contact;
    const address: PaymentValues = {
      fName: firstName,
      lName: lastName,
      addressLine1,
      addressLine2,
      city,
      country: country?.toLowerCase(),
      state,
      zip,
      phoneNumber,
      email: contact.emailAddress,
    };
    dispatch(formActions.initialize(MASTERCARD_PAYMENT, { ...values, ...address }));
  };
  const pay = (billing: PaymentValues) => {
    const state = store.getState();
    if (!readyToPurchase || isEmpty || isHeldBack || selectIsPaying(state)) return;
    send(purchaseAction(order, currentSessionInfo, billing, state));
  };
  return (
    <PageContainer>
      <LoadingOverlay display={isPaying || !showCountdown} />
      <ActionLayout
        action={
          <SubmitButton form={FORM_ID} disabled={!readyToPurchase || isEmpty || isPaying}>
            {formatMessage(appMessages.completeTransaction)}
          </SubmitButton>
        }
      >
        <PageColumn>
          <PurchaseSummary order={order} />
          <AppForm<PaymentValues>
            form={MASTERCARD_PAYMENT}
            id={FORM_ID}
            initialValues={{ country: "us", promoFlagEnabled: hasPromotions }}
            validate={validatePurchase}
            onSubmit={withTrimmedTexts(pay)}
          >
            <H3 component="h2">{formatMessage(appMessages.creditCardInfo)}</H3>
            <HostedCardFields />
            <BillingInfoFields
              form={MASTERCARD_PAYMENT}
              showStates={values.country === "us"}
              copyFromHomeAddress={contact.addressLine1 ? copyHomeAddress : undefined}
            />
            {!hasPromotions && <TermsOfUseField form={MASTERCARD_PAYMENT} />}
          </AppForm>
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

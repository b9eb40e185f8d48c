import { useEffect } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useLocation } from "react-router";
import { ANALYTICS_EVENTS } from "#analytics/analyticsVocabulary";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { formActions } from "#forms/formActions";
import { withTrimmedValues } from "#forms/withTrimmedValues";
import { fetchPurchasesAction } from "#state/actions/purchases";
import { analyticsLogEvent } from "#state/actions/tracking";
import type { RootState } from "#state/RootState";
import { selectContactInfo } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectCartItemList } from "#state/selectors/cruise";
import type { BillingValues, PurchaseOrder } from "#state/types/purchases";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { AppForm } from "#ui/forms/AppForm";
import { useFormValues } from "#ui/hooks/useFormValues";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { useGoBack } from "#ui/overlays/useGoBack";
import { BillingInfoFields } from "#ui/payment/BillingInfoFields";
import { HostedCardFields } from "#ui/payment/HostedCardFields";
import { usePaymentSession } from "#ui/payment/PaymentSessionContext";
import { useSubmitAfterCardUpdate } from "#ui/payment/useSubmitAfterCardUpdate";
import { H3 } from "#ui/text/Typography";
import { paymentPageOpened } from "../actions";
import { buildPurchaseAction } from "./buildPurchaseAction";
import { PurchaseSummary } from "./PurchaseSummary";
import { selectIsPaying } from "./purchasesInDoubt";
import { TermsOfUseField } from "./TermsOfUseField";
import { type PaymentValues, validatePurchase } from "./validatePurchase";

const { MASTERCARD_PAYMENT } = FORM_NAMES;

const PAYMENT_FORM_ID = "mastercardForm";

/**
 * Page where the guest pays by card for an item or the cart. The previous page passes the `PurchaseOrder` as location
 * state.
 */
export function PaymentPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.purchase));
  const dispatch = useDispatch();
  const goBack = useGoBack();
  const order = useLocation().state as PurchaseOrder | null;
  const { startSession } = usePaymentSession();

  // biome-ignore lint/correctness/useExhaustiveDependencies: run once per visit
  useEffect(() => {
    if (!order) return goBack();
    if (order.type === "cart") dispatch(analyticsLogEvent(ANALYTICS_EVENTS.APP_CART_CHECKOUT));
    return startSession();
  }, []);

  return order && <PaymentForm order={order} />;
}

const toBillingValues = (contact: ReturnType<typeof selectContactInfo>): BillingValues => ({
  fName: contact.firstName,
  lName: contact.lastName,
  addressLine1: contact.addressLine1,
  addressLine2: contact.addressLine2,
  city: contact.city,
  country: contact.country?.toLowerCase(),
  state: contact.state,
  zip: contact.zip,
  phoneNumber: contact.phoneNumber,
  email: contact.emailAddress,
});

function PaymentForm({ order }: { order: PurchaseOrder }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  // The countdown starts when the gateway's card fields appear.
  const { currentSessionInfo, isUpdating, readyToPurchase, showCountdown: areCardFieldsReady } = usePaymentSession();
  const arePromotionsEnabled = !!useSelector(selectFeatureFlags).PROMOTIONS;
  const contact = useSelector(selectContactInfo);
  const values: PaymentValues = useFormValues(MASTERCARD_PAYMENT);
  // biome-ignore lint/correctness/useExhaustiveDependencies: run once per visit
  useEffect(() => {
    // This doesn't send the purchase, but checks whether it was already made before a reload.
    dispatch(paymentPageOpened(buildPurchaseAction(order, currentSessionInfo, {}, store.getState())));
    // Load the current purchases. If the response to a table booking is lost, the app compares the number of seats
    // before and after the booking.
    dispatch(fetchPurchasesAction());
  }, []);
  const isSending = useSelector(selectIsPaying);
  // The cart may have been emptied on another device. It may also be empty if the guest returns to this page with the
  // browser's forward button.
  const isCartEmpty = useSelector((state: RootState) => order.type === "cart" && !selectCartItemList(state).length);

  const copyHomeAddress = () =>
    dispatch(formActions.initialize(MASTERCARD_PAYMENT, { ...values, ...toBillingValues(contact) }));
  const { submit: pay, isHeldBack: isAwaitingCard } = useSubmitAfterCardUpdate(isUpdating, (billing: PaymentValues) => {
    const state = store.getState();
    if (!readyToPurchase || isCartEmpty || selectIsPaying(state)) return;
    dispatch(buildPurchaseAction(order, currentSessionInfo, billing, state));
  });
  const isPaying = isSending || isAwaitingCard;
  return (
    <PageContainer>
      <LoadingOverlay display={isPaying || !areCardFieldsReady} />
      <ActionLayout
        action={
          <SubmitButton form={PAYMENT_FORM_ID} disabled={!readyToPurchase || isCartEmpty || isPaying}>
            {formatMessage(appMessages.completeTransaction)}
          </SubmitButton>
        }
      >
        <PageColumn>
          <PurchaseSummary order={order} />
          <AppForm<PaymentValues>
            form={MASTERCARD_PAYMENT}
            id={PAYMENT_FORM_ID}
            // `validatePurchase` only reads the form's values, so they must contain the flag.
            initialValues={{ country: "us", promoFlagEnabled: arePromotionsEnabled }}
            validate={validatePurchase}
            onSubmit={withTrimmedValues(pay)}
          >
            <H3 component="h2">{formatMessage(appMessages.creditCardInfo)}</H3>
            <HostedCardFields />
            <BillingInfoFields
              form={MASTERCARD_PAYMENT}
              showStates={values.country === "us"}
              copyFromHomeAddress={contact.addressLine1 ? copyHomeAddress : undefined}
            />
            {!arePromotionsEnabled && <TermsOfUseField form={MASTERCARD_PAYMENT} />}
          </AppForm>
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

import { configureStore } from "@reduxjs/toolkit";
import { useState } from "react";
import { createRoot } from "react-dom/client";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { AdobeAnalyticsProvider } from "#analytics/AdobeAnalyticsProvider";
import { Field } from "#forms/Field";
import { formReducer } from "#forms/formReducer";
import { initialState } from "#state/initialState";
import { Button } from "#ui/buttons/Button";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { StatusBanner } from "#ui/cards/StatusBanner";
import { AppForm } from "#ui/forms/AppForm";
import { CheckboxField } from "#ui/forms/CheckboxField";
import { SelectField } from "#ui/forms/SelectField";
import { TextField } from "#ui/forms/TextField";
import { DurationIcon } from "#ui/icons/DurationIcon";
import { LocationIcon } from "#ui/icons/LocationIcon";
import { LocaleProvider } from "#ui/LocaleProvider";
import { AppLayout } from "#ui/layout/AppLayout";
import { ContentWidth } from "#ui/layout/ContentWidth";
import { PaddedSection } from "#ui/layout/PaddedSection";
import { StackGrid } from "#ui/layout/StackGrid";
import { CoverImage } from "#ui/media/CoverImage";
import { IconDetailRow } from "#ui/media/IconDetailRow";
import { TabSelector } from "#ui/navigation/TabSelector";
import { NativeModal } from "#ui/overlays/NativeModal";
import { ToastHost } from "#ui/overlays/toasts/ToastHost";
import { toast } from "#ui/overlays/toasts/toast";
import { Body1, H1 } from "#ui/text/Typography";

const times = ["9:00 AM", "10:30 AM", "4:00 PM"].map((label) => ({ label, value: label }));

interface Values {
  time?: string;
  phone?: string;
  terms?: boolean;
}

const validate = ({ time, terms }: Values) => ({
  ...(!time && { time: "Choose a time" }),
  ...(!terms && { terms: "Please agree to the terms" }),
});

function About() {
  return (
    <>
      <Body1>Warm stones from a northern beach, a quiet room, and a view of the wake.</Body1>
      <IconDetailRow icon={<DurationIcon />} title="50 minutes" subtitle="Come ten minutes early" />
      <IconDetailRow icon={<LocationIcon />} title="Deck 9, forward" />
    </>
  );
}

function Book() {
  const [isAsking, setIsAsking] = useState(false);
  return (
    <AppForm<Values> form="BOOK_TREATMENT" validate={validate} onSubmit={() => setIsAsking(true)}>
      <StackGrid>
        <Field name="time" component={SelectField} label="Time" options={times} labeled required />
        <Field name="phone" component={TextField} label="Cabin phone" type="tel" labeled />
      </StackGrid>
      <Field name="terms" component={CheckboxField} label="I agree to the terms" />
      <SubmitButton>Book</SubmitButton>
      <NativeModal
        type="CONFIRM"
        isOpen={isAsking}
        title="Book this treatment?"
        message="$149 will be charged to your onboard account."
        onButtonPress={(code) => {
          setIsAsking(false);
          if (code === 1) toast.success("Your treatment is booked.");
        }}
      />
    </AppForm>
  );
}

const tabs = [
  { id: "about", title: "About", content: About },
  { id: "book", title: "Book", content: Book },
];

function TreatmentPage() {
  return (
    <ContentWidth>
      <CoverImage src="/src/brand/images/landTour.svg" alt="" isBanner />
      <PaddedSection>
        <H1>Hot Stones</H1>
        <StatusBanner message="Two places are left today." />
        <TabSelector tabOptions={tabs} variant="fullWidth" aria-label="Treatment" />
        <Button kind="TERTIARY_CTA" type="button">
          Other treatments
        </Button>
      </PaddedSection>
    </ContentWidth>
  );
}

const { form: _form, ...others } = initialState;
const store = configureStore({
  reducer: (state = initialState, action) => ({ ...others, ...state, form: formReducer(state.form, action) }),
  middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
});

createRoot(document.getElementById("root") as HTMLElement).render(
  <Provider store={store}>
    <LocaleProvider>
      <MemoryRouter>
        <AdobeAnalyticsProvider>
          <AppLayout content={<TreatmentPage />} />
          <ToastHost />
        </AdobeAnalyticsProvider>
      </MemoryRouter>
    </LocaleProvider>
  </Provider>,
);

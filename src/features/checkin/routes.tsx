import { Navigate, Route } from "react-router";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { lazyScreen } from "#ui/loading/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const CheckinArea = lazyScreen(() => import("./wizard/CheckinArea"), "CheckinArea");
const CheckinOverviewPage = lazyScreen(() => import("./overview/CheckinOverviewPage"), "CheckinOverviewPage");
const SelectGuestPage = lazyScreen(() => import("./overview/SelectGuestPage"), "SelectGuestPage");
const StepArea = lazyScreen(() => import("./wizard/StepArea"), "StepArea");
const CruiseContractStep = lazyScreen(() => import("./CruiseContractStep"), "CruiseContractStep");
const GuestInformationStep = lazyScreen(
  () => import("./guestInformation/GuestInformationStep"),
  "GuestInformationStep",
);
const FlightDetailsStep = lazyScreen(() => import("./flights/FlightDetailsStep"), "FlightDetailsStep");
const EmergencyContactStep = lazyScreen(
  () => import("./emergencyContact/EmergencyContactStep"),
  "EmergencyContactStep",
);
const HealthQuestionnairePage = lazyScreen(() => import("./HealthQuestionnairePage"), "HealthQuestionnairePage");
const SecurityPhotoPage = lazyScreen(() => import("./securityPhoto/SecurityPhotoPage"), "SecurityPhotoPage");

const PaymentMethodStep = lazyScreen(() => import("./payment/PaymentMethodStep"), "PaymentMethodStep");
const OnboardAccountsInfo = lazyScreen(() => import("./OnboardAccountsInfo"), "OnboardAccountsInfo");

const TravelDocumentOnFile = lazyScreen(() => import("./documents/TravelDocumentOnFile"), "TravelDocumentOnFile");
const TravelDocumentChooser = lazyScreen(() => import("./documents/TravelDocumentChooser"), "TravelDocumentChooser");
const PassportForm = lazyScreen(() => import("./documents/PassportForm"), "PassportForm");
const EnhancedLicenseForm = lazyScreen(() => import("./documents/cardForms"), "EnhancedLicenseForm");
const NonLicenseIdForm = lazyScreen(() => import("./documents/cardForms"), "NonLicenseIdForm");
const NexusCardForm = lazyScreen(() => import("./documents/cardForms"), "NexusCardForm");
const SentriCardForm = lazyScreen(() => import("./documents/cardForms"), "SentriCardForm");
const FastCardForm = lazyScreen(() => import("./documents/cardForms"), "FastCardForm");
const BirthCertificateForm = lazyScreen(() => import("./documents/cardForms"), "BirthCertificateForm");
const TravelDocumentMenu = lazyScreen(() => import("./documents/TravelDocumentMenu"), "TravelDocumentMenu");
const SelectedDocumentRoute = lazyScreen(() => import("./documents/SelectedDocumentRoute"), "SelectedDocumentRoute");

const travelDocumentRoutes = (
  <>
    <Route path="travelDocument/select/*" element={<TravelDocumentChooser />} />
    <Route path="travelDocument/passport/*" element={<PassportForm />} />
    <Route path="travelDocument/enhancedLicense/*" element={<EnhancedLicenseForm />} />
    <Route path="travelDocument/nonLicense/*" element={<NonLicenseIdForm />} />
    <Route path="travelDocument/nexusCard/*" element={<NexusCardForm />} />
    <Route path="travelDocument/sentriCard/*" element={<SentriCardForm />} />
    <Route path="travelDocument/fastCard/*" element={<FastCardForm />} />
    <Route path="travelDocument/birthCertificate/*" element={<BirthCertificateForm />} />
    <Route path="travelDocument/*" element={<TravelDocumentOnFile />} />
    <Route path="travelDocumentMenu/selectedDocument/*" element={<SelectedDocumentRoute />} />
    <Route path="travelDocumentMenu/*" element={<TravelDocumentMenu />} />
  </>
);

/** Routes for the wizard's steps. An unknown path renders nothing. */
const steps = (
  <>
    <Route path="cruiseContract/*" element={<CruiseContractStep />} />
    <Route path="guestInformation/*" element={<GuestInformationStep />} />
    {travelDocumentRoutes}
    <Route path="flightDetails/*" element={<FlightDetailsStep />} />
    <Route path="emergencyContact/*" element={<EmergencyContactStep />} />
    <Route path="paymentMethod/*" element={<PaymentMethodStep />} />
    <Route path="onboardAccounts/*" element={<OnboardAccountsInfo />} />
    <Route path="*" element={null} />
  </>
);

export const accountRoutes = () => (
  <Route
    path="securityPhoto"
    element={
      <AuthenticatedRoute>
        <SecurityPhotoPage />
      </AuthenticatedRoute>
    }
  />
);

export const routes = ({ flags }: RouteConditions) => (
  <>
    <Route path="/healthQuestionnaire" element={<HealthQuestionnairePage />} />
    {flags.ONLINE_CHECKIN && (
      <Route
        path="/checkin"
        element={
          <AuthenticatedRoute>
            <CheckinArea />
          </AuthenticatedRoute>
        }
      >
        <Route index element={<Navigate to="/checkin/overview" replace />} />
        <Route path="overview/*" element={<CheckinOverviewPage />} />
        <Route path="select/*" element={<SelectGuestPage />} />
        <Route path=":guestIndex" element={<StepArea />}>
          {steps}
        </Route>
      </Route>
    )}
  </>
);

import type { ReactNode } from "react";
import { usePageTitle } from "../hooks/usePageTitle";
import { type BookingDetails, BookingSummaryDetails } from "./BookingSummaryDetails";
import { type ConfirmationAction, ConfirmationPanel } from "./ConfirmationPanel";

interface Props {
  title: string;
  subtitle: ReactNode;
  details: BookingDetails;
  ticketInfo?: ReactNode;
  viewMoreContent?: string;
  action: ConfirmationAction;
}

/** Confirmation page after a single booking. */
export function BookingConfirmation({ details, ...panel }: Props) {
  usePageTitle(panel.title);
  return <ConfirmationPanel {...panel} details={<BookingSummaryDetails {...details} />} />;
}

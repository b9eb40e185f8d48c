import type { ComponentType } from "react";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { ContractIcon } from "#ui/icons/ContractIcon";
import type { IconProps } from "#ui/icons/createIcon";
import { OLCIBarUserIcon } from "#ui/icons/OLCIBarUserIcon";
import { OLCICardContactIcon } from "#ui/icons/OLCICardContactIcon";
import { OLCICardDocIcon } from "#ui/icons/OLCICardDocIcon";
import { OLCICardFlightIcon } from "#ui/icons/OLCICardFlightIcon";
import { OLCICardWalletIcon } from "#ui/icons/OLCICardWalletIcon";
import type { SectionCompletion } from "./completion";

interface CheckinSection {
  key: keyof SectionCompletion;
  label: MessageDescriptor;
  Icon: ComponentType<IconProps>;
  /** Last segment of the step's URL, e.g. "guestInformation". */
  path: string;
}

/** Sections of the check-in that each guest must complete, in the order of the wizard's steps. */
export const CHECKIN_SECTIONS: readonly CheckinSection[] = [
  { key: "cruiseContract", label: appMessages.cruiseContract, Icon: ContractIcon, path: "cruiseContract" },
  { key: "guestInfo", label: appMessages.OLCIGuestInfo, Icon: OLCIBarUserIcon, path: "guestInformation" },
  { key: "travelDocs", label: appMessages.OLCITravelDocs, Icon: OLCICardDocIcon, path: "travelDocument" },
  { key: "flightDetails", label: appMessages.OLCIFlightDetails, Icon: OLCICardFlightIcon, path: "flightDetails" },
  {
    key: "emergencyContact",
    label: appMessages.OLCIEmergencyContact,
    Icon: OLCICardContactIcon,
    path: "emergencyContact",
  },
  { key: "paymentMethod", label: appMessages.OLCIPaymentMethod, Icon: OLCICardWalletIcon, path: "paymentMethod" },
];

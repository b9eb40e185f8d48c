import type { ComponentType } from "react";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import {
  BirthCertificateForm,
  EnhancedLicenseForm,
  FastCardForm,
  NexusCardForm,
  NonLicenseIdForm,
  SentriCardForm,
} from "./cardForms";
import { PassportForm } from "./PassportForm";
import type { DocumentCode } from "./travelDocuments";

interface TravelDocumentOption {
  code: DocumentCode;
  name: MessageDescriptor;
  /**
   * Last segment of the form's URL, e.g. "passport". Undefined for documents that have no form because they are only
   * checked at the pier.
   */
  segment?: string;
  form?: ComponentType;
}

export const TRAVEL_DOCUMENT_OPTIONS: readonly TravelDocumentOption[] = [
  { code: "P", name: appMessages.passport, segment: "passport", form: PassportForm },
  { code: "C", name: appMessages.passportCard },
  { code: "D", name: appMessages.enhancedLicense, segment: "enhancedLicense", form: EnhancedLicenseForm },
  { code: "E", name: appMessages.enhancedID, segment: "nonLicense", form: NonLicenseIdForm },
  { code: "N", name: appMessages.nexusCard, segment: "nexusCard", form: NexusCardForm },
  { code: "S", name: appMessages.sentriCard, segment: "sentriCard", form: SentriCardForm },
  { code: "F", name: appMessages.fastCard, segment: "fastCard", form: FastCardForm },
  { code: "B", name: appMessages.birthCertificate, segment: "birthCertificate", form: BirthCertificateForm },
  { code: "U", name: appMessages.dutchID },
];

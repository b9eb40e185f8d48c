export interface SpaTreatment {
  id: string;
  name: string;
  duration?: string;
  description: string[];
  price?: string;
  howToBook?: string;
  contractTerms?: string;
  shipCodeSF?: string;
  treatmentImageUrl?: string;
  treatmentImageAltText?: string;
}

export interface SpaService {
  title: string;
  sortOrder?: number;
  serviceGroup: string;
  serviceImageUrl?: string;
  serviceImageAltText?: string;
  treatments?: SpaTreatment[];
}

export interface SpaTimeSlot {
  resHoldId: string | number;
  /** Time as a number: 930 means 09:30. */
  startTime: number;
  price: number | string;
  bestPrice?: boolean;
  guestDuration?: number;
}

export interface SpaAvailabilityDay {
  date: string;
  timeSlots?: SpaTimeSlot[];
}

/*
 * Supplies the LKQ brand's texts, which `createMessages` lays over the common ones. A text is
 * filled in two stages. Contact details enter through `${}` when the function runs and are then a
 * fixed part of the message. Names in plain braces stay in the text until `formatMessage` runs: it
 * first replaces `{site}` and `{bookingSite}` with configured URLs, then fills the other names
 * with the caller's values. The property names matter beyond this function, as they form the
 * message ids and the types of `appMessages`.
 */
import { lkqContacts } from "./contacts";

/**
 * Returns a new object on each call. The return type is left to inference because `AppMessages`
 * takes its names from it: with `Record<string, string>`, any string would count as a name. A name
 * that all three brands or the common texts have is required in `AppMessages`, and any other is
 * optional. Removing a name here can therefore make it optional for code that uses it.
 * `findMessage` also looks up names at run time, so searching the code for a name may not show all
 * of its uses.
 */
export function lkqTexts() {
  // These values are inserted with `${}`, so callers don't pass them and a changed contact reaches
  // every text that uses it. The dollar sign makes the difference: in `alreadyReg`, `${siteName}`
  // is filled here, while `{logIn}` and `{reset}` are left for the caller. The two email addresses
  // are also messages of their own, `loyaltyClubEmail` and `securityPhotoNoGuestsEmail`.
  const { clubEmail, company, companyNumber, guestInformationEmail, phoneAustralia, phoneNewZealand, siteName } =
    lkqContacts;
  // Shared by `shorexTermsAndCondtions` and `shorexTicketTermsAndConditions`, so both show the
  // same terms. Joining three terms leaves two `{ lineBreak }` placeholders, and one value from
  // the caller fills both. If that value is an element, `formatMessage` returns an element instead
  // of a string. Other texts below use the name `lineBreaks`, which is a different value, so the
  // caller has to pass the name that its text contains.
  const excursionTerms = [
    `1. ${company} (${companyNumber}) acts only as agent for the operators of shore tours and is not liable for the tours that they provide.`,
    `2. Any claim against ${company} (${companyNumber}) is subject to our Booking and Travel Conditions and to consumer law.`,
    "3. Shore tours are non-refundable, except where consumer law requires a refund or where we cancel the tour before the advertised deadline.",
  ].join(" { lineBreak } ");
  // A name that is also in `common` replaces both text and id: `feedbackPageTitle` becomes "Let Us
  // Know" with the id `lkq.feedbackPageTitle`. Names not listed here keep the common text. Some
  // texts depend on each other: `alreadyRegSrOnly` repeats `alreadyReg` without placeholders, and
  // `checkInProcessValue4` needs a `url1`, whose address is in `checkInProcessValue4Url1`. Format
  // that address before passing it, as `{site}` is replaced in the message before values are
  // inserted. The tests require "dial 4800 " in `diningCantBeCancelled`,
  // `diningEventCantBeCancelled` and `toCancelReservation`, and reject texts of four or more
  // characters that are all capitals, unless the name ends in `Label`.
  return {
    brand: "Larkway",
    appName: "Larkway",
    logoAltText: "Larkway Logo",
    privacyPolicyURL: "{site}/business/privacy-policy",
    smartBannerAuthor: "By Larkway",
    smartBannerTitle: "Larkway",
    touTitle: "Larkway Cruise Line {appName} Terms of Use",

    topCardTitle: "Where to next?",
    topCardParagraph: "Island hopping, wild coastlines or the big smoke: find the holiday that’s calling your name.",
    viewDestinationsUrl: "{site}/destinations",
    journeyCountDown: "Your journey starts in {countdownFlipper}",
    homeCarouselTitle: "Welcome to Larkway",
    homeCarouselTitle1: "Activities Ashore",
    homeCarouselTitle2: "Dining for Everyone",
    homeCarouselTitle3: "Relax & Rejuvenate",
    homeCarouselTitle4: "It’s Your Holiday, Your Way!",
    homeCarouselTitle5: "Our Fleet",
    homeCarouselCommunityTitle: "Contribution to the Community",
    homeCarouselParagraph1:
      "Snorkel a reef, meet the locals or taste your way around town. There’s a shore tour for every mood.",
    homeCarouselParagraph2:
      "From quick bites by the pool to long dinners with a view, there’s something for every taste.",
    homeCarouselParagraph3: "Book a massage, take a sauna or claim a lounger. You’ve earned it.",
    homeCarouselParagraph4: "Trivia, live music, parties on deck or a good book. Do as much or as little as you like.",
    homeCarouselParagraph5: "Get to know our ships and everything that’s waiting for you on board.",
    homeCarouselCommunityParagraph:
      "We work with the island communities that we visit to support schools, health and a clean ocean.",
    homeCarouselCTA1: "View Shore Tours",
    homeCarouselCTA2: "View Dining",
    homeCarouselCTA3: "View the Spa",
    homeCarouselCTA4: "See What’s On",
    homeCarouselCTA5: "Meet Our Ships",
    homeCarouselCommunityCTA: "Learn More",
    currentCruise: "On Voyage",
    setSail: "Welcome",
    allAboardLatestInfo: "All aboard time subject to change. Confirm most current time at gangway before leaving ship.",
    services: "Menu of Services",

    roomNumber: "Room",
    userID: "Brimlow Number",
    loyaltyLevel: "NA",
    shipPhone: "ship emergency contact",
    weight: "Weight (kg)",
    suitesOrGuests: "Guests",
    stateroom: "Room",
    stateroomNumber: "room #",
    stateroomType: "room type",
    stateroomValidation: "Enter a room",

    unauth: "Please see Reception to ensure the information you are entering matches what we have on file.",
    ageUnauth: "Only guests age thirteen or older are permitted to register and use the Larkway app.",
    missingOrConflictingData:
      "Missing or conflicting data. Please see Reception who can check the information we have on file.",
    registrationAccountExistsMismatch:
      "Looks like you already have an account registered with us but the email address and/or Brimlow number you entered doesn't match what we have in our records. Contact us to update your details.",
    passwordResetNoAccount: "The Brimlow Number provided doesn't have an account. Sign up for an account now.",
    marketingOptIn:
      "(Optional) I would like to receive promotional emails from { brand }. I understand that I can opt-out at any time.",
    loginUsername: "Email Address / Brimlow Code",
    username: "Email Address or Brimlow Code",
    exploreExperiences: "Explore Larkway",
    skipLoginAndExplore: "Skip login & explore Larkway",
    loginInstructions: "Login with your Larkway account or tap on register below. All fields are required.",
    loginBiometricsInstructions: "Login with your Touch ID or Face ID, or cancel to log in using your Larkway account.",
    invalidLogin: "Your Email and/or password does not match our records. Please try again.",
    emailOrIDValidation: "Enter a valid email address or Brimlow Code",
    alreadyHaveAccount: `Already have a ${siteName} account?`,
    loginIntro: "Log in to make the most of your cruise.",
    signedYouIn: "We’ve reset your password and signed you in. Welcome back to Larkway.",
    onShipPasswordReset: "If you are on board, please see Reception to reset your password.",
    keycardScanError:
      "There was a problem scanning your room keycard. Please register manually below, or hit the back arrow to try scanning again.",
    toGetStartedScanKeycard: "To get started, scan your room keycard.",
    getCodeFromGuestServices:
      "Please see Guest Services at Larkway Square and provide them with the email address you need reset.",
    usernameReminder: "Your username is the email address you registered with.",
    alreadyReg: `This email address is already registered on ${siteName} or in the Larkway app. You can {logIn} or {reset} your password.`,
    alreadyRegSrOnly: `This email address is already registered on ${siteName} or in the Larkway app. You can log in or reset your password.`,
    guestNotFound:
      "The information you have entered does not match our records. Please make sure you're entering information that matches your passport and/or room keycard. If the issue persists, please see Reception who can check the information we have on file.",
    guestMultiFound:
      "The information you have entered does not match our records. Please make sure you're entering information that matches your passport. If the issue persists, please see Reception who can check the information we have on file.",
    simpleLoginDetailsMismatch: "Your date of birth and/or room number do not match our records. Please try again.",
    barcodeScannerUnavailable: "Camera access is required to scan. Allow camera access for Larkway in your",
    deviceSettings: "device settings",

    noBookingFoundOnShip: "There was an error finding this booking number, please visit Reception.",
    noBookingFoundOffShip: `There was an error finding this booking number, please call ${phoneAustralia} in Australia or ${phoneNewZealand} in New Zealand.`,
    changeEmailWarning: `Changing your email address will also change how you log in to the Larkway app and ${siteName}. You will be logged out of the app and required to log in again using the new email address. Are you sure you want to continue?`,
    servicesInfo: `To change your communication preferences, please log in at ${siteName}.`,
    contactInfoIncorrect: `If your Name, Brimlow Code or Date of Birth is not correct, please contact us at ${phoneAustralia} in Australia or ${phoneNewZealand} in New Zealand.`,
    emailSubject: "Larkway Inquiry: Change/Update Name, Brimlow Code, and/or Date of Birth",
    loyaltyClubEmail: clubEmail,

    happeningOnBoard: "Sunnovo",
    checkOutEvents: "Please select another day.",
    wifiName: '"Larkway"',
    wifiConnectionStep3b: "Reopen Larkway and enjoy",
    lifeRing: "Lost on the way to the buffet?",
    eventsName: "Sunnovo",
    emptyItineraryOnDisembarkDate:
      "Thanks for sailing with Larkway, we look forward to seeing you again in the future.",
    addEventsToItinerary: "Book a shore tour or add an activity to plan your day.",
    noEventsMessage: "As we work on today's events, please refer to Sunnovo.",

    diningCantBeCancelled:
      "Your dining reservation cannot be cancelled at this time. Please dial 4800 from any ship telephone to cancel your reservation.",
    diningEventCantBeCancelled:
      "{title} on {time} cannot be cancelled at this time. Please dial 4800 from any ship telephone to cancel your reservation.",
    shorexCantBeCancelled: "Please visit Larkway Square if you need to cancel. Cancellation fees may apply.",
    shorexEventCantBeCancelled:
      "Please visit Larkway Square if you need to cancel {title}. Cancellation fees may apply.",
    cancellationPolicyEXCToursInfo:
      "Tours can be cancelled up until the cancellation deadline advised by the Shore Tours Manager. This is advertised on the tour information form and at the Tour Office (usually 48 hours before port call).",

    excursionBookingTooClose:
      "We're sorry. This shore tour is too close to another on your itinerary. Please select a later departure time (if available), or choose another tour.",
    excursionBookingGenericError:
      "There seems to be an issue with this excursion. Please see the Shore Tours Desk for more information.",
    excursionWeightLimit: "There is a weight limit of {max} kg for this tour.",
    excursionWeightSurcharge:
      "Guests weighing more than {weight} kg will be charged the adult price and an additional {price}",
    unescoAltText: "Unesco Code {code} Icon",
    unescoCode37:
      "This itinerary offers shore excursions visiting UNESCO World Heritage sites. The price of this tour includes a small donation to UNESCO’s World Heritage Fund.",
    unescoCode38:
      "This itinerary offers shore excursions visiting UNESCO World Heritage sites. The price for this exclusive, enhanced World Heritage shore excursion includes a small donation to UNESCO’s World Heritage Fund.",
    shorexPurchaseTicketInfo: "Your tickets will be delivered to your stateroom on embarkation day.",
    shorexTermsAndCondtions: excursionTerms,
    shorexDigitalTicketPrecruise: "Your digital ticket will be available on day 1 of your cruise via your Wallet.",
    ticketInfoAtYourLeisure: "This is not a ticket. Please pick-up your ticket(s) from Larkway Square.",
    ticketInfoEarly: "This is not a ticket. Your ticket(s) will be delivered to your room.",
    ticketInfoMorning: "This is not a ticket. Please pick-up your ticket(s) from Larkway Square upon arrival.",
    ticketInfoNoon:
      "This is not a ticket. Please pick-up your ticket(s) from Larkway Square no later than an hour prior to your tour departure time.",
    ticketInfoNoArrivalTime:
      "This is not a ticket. Please pick-up your ticket(s) from Larkway Square no later than an hour prior to your tour departure time.",
    ticketInfoUnavailable:
      "We are unable to retrieve your ticket information at this time. Please visit Larkway Square for your ticket information.",
    shorexTicketTermsAndConditions: excursionTerms,

    booking: "Booking/Guest No.",
    voyageName: "voyage name",
    voyageNumber: "cruise code",
    numberNights: "number of nights",
    embarkTime: "Check in Time",
    embarkPort: "Embarkation Port",
    timeToBeAssigned: "To Be Assigned",
    confirmedDining: "Dining Preference",
    disembarkTime: "Disembark",
    prePostTransfer: "Flights & Transfers",
    guestDetailsLabel: "Guest Details",
    guestDetailsValue:
      "Please check that all details on this boarding pass are correct, including the spelling of names as per your government issued photo ID and/or passport, the departure date and departure port.",
    checkInProcessLabel: "check in process",
    checkInProcessValue1:
      "Please arrive at the port at the check in time shown on this boarding pass. Have this digital boarding pass, your photo identification and the card that you registered for use on board ready to show. To make sure that you have the latest information, please update the app the night before your cruise.",
    checkInProcessValue2:
      "Check in times are enforced, so please don’t arrive early. Check in closes 1 hour before the scheduled departure. Guests who arrive late may miss the cruise and forfeit their fare.",
    checkInProcessValue3: "Thank you for choosing Larkway. It’s your holiday, your way!",
    checkInProcessValue4: "For our full Booking and Travel Conditions see: {url1}",
    checkInProcessValue4Url1: "{site}/plan/how-to-book/book-travel-conditions",
    noBoardingPass: `Your boarding pass is currently not available. It can be loaded up to 60 days before your sailing date, once the final payments for your room have been made. Please also complete your check in at <a href="{bookingSite}/account/login?ReturnUrl=%2F" target="_system">${siteName}</a>.`,
    accessYourWallet:
      "A simple and fast way to access your boarding pass, digital cruise card, and shore tour tickets.",
    cruisePass: "Digital Cruise Card",
    noDigitalKeycardAvailable: "No Digital Cruise Card available.",

    onboardStatement: "Account",
    fetchingStatement: "Fetching your onboard account, please wait...",
    balanceDueUSD: "Balance Due AUD",
    nonRefundableBalanceDueUSD: "Non-refundable Balance AUD",
    charge: "Charges",
    recentChargesMessage:
      "This is your onboard account. Recent charges may not yet appear. Please visit a self-service kiosk or reception if you have any questions.",

    diningNoCruise:
      "Good food is what holidays are made of. From family favourites to a night out with all the trimmings, you’ll never go hungry on Larkway.",
    menuDisclaimer: "This sample menu may not reflect recent changes or substitutions on board.",
    diningTitle: "Award Winning Gourmet Dining",
    diningSubtitle:
      "Tuck into the signature dishes of our celebrity chef, or keep it simple with family favourites. There’s a table for every taste.",
    noMenu: "Please see our restaurant team for current menus.",
    phoneInfoForReservations: "Dial 9 from any ship telephone to make or cancel a reservation.",
    toCancelReservation:
      "To cancel, please dial 4800 from any room or public phone within 24 hours of your reservation.",
    contentWillChange:
      "Content on the page will change as you add or remove selections on the page. To make a reservation including guests not in your room, dial 4800 from any ship telephone. All fields are required unless marked as optional.",

    dressCodeText:
      "During the day casual wear such as shorts, pool/beachwear, distressed jeans, and men's tank tops are suitable. However after 5.30pm, 'smart casual' clothing is required in the public lounges and restaurants.",
    dressCodeCasualText:
      "Think blouses, nice dresses, skirts, polo shirts, button-downs, chinos, dress pants, dark-wash jeans, and practical footwear.",

    downloadZenharaPDF: "Download the Zenhara spa menu (PDF)",
    spaLandingContact: "To book a treatment, please call or visit the spa on board.",
    spaLandingDisclaimer: "Disclaimer: Services and facilities are subject to availability.",
    spaTreatmentContact: "To book this treatment, please call or visit the Zenhara Spa on board.",

    feedbackPageTitle: "Let Us Know",
    feedbackParagraph: "We’d love to hear what you think. Please leave your comments in the space provided below.",
    anonymousFeedbackSubmit:
      "Your feedback is greatly appreciated and will help us provide you the best possible service in the future.",
    submittedFeedbackTitle: "Thank you for letting us know!",
    nonanonymousFeedbackSubmit:
      "Please note it may take up to four hours for our teams to reach out to you between 8:00am and 9:00pm. If you require immediate resolution please call reception.",
    submitSuiteRequired:
      "Our teams need your room number to contact you. If you'd like to leave this feedback anonymously please uncheck the \"I'd like to be contacted by Guest Services\" box.",

    noContactsFound:
      "We can't find a guest by that name or the guest hasn't registered yet in Larkway. Please try again.",
    chatHeader: "Messages",
    infoBody:
      "Welcome to the {appName} chat feature.\nTo begin chatting with a fellow guest, click on the person icon from your message inbox and your contact list will appear. We’ve already added the other guests in your room to your contact list. In order to add another guest, simply search by first or last name on the Contacts page.",
    chatHelp:
      "Welcome to the {appName} chat feature.\nTo begin chatting with a fellow guest, click on the person with a plus icon above to arrive at your contacts list where you will automatically see your roommates added. To add new guests, simply search by first or last name and add them to your contacts then message them directly.",

    unauthPressreaderTitle: "PressReader will be available once you're on board.",
    unauthPressreaderSubtitle:
      "Enjoy unlimited access to newspapers and magazines from around the world on your own devices. {lineBreaks} Please download the PressReader app before you board, since downloads on board incur internet charges.",
    unauthAccountProfileSubtitle: "Logging in will allow you to see your personalized profile.",
    unauthComplimentarySubtitle: `Enjoy complimentary access to ${siteName} when you're on board.`,
    unauthDiningSubtitle: "View menus for all of our appealing onboard dining venues.",
    unauthItinerarySubtitle: "Stay on top of your activities including booking shore excursions and more.",

    orderingSubtitle:
      "Schedule a pick-up, delivery or request a service for your room. You can send one type of request at a time.",
    orderingConfirmationDelivery: "Your order will be sent to your stateroom shortly.",
    orderingConfirmationPickup: "Your item will be picked up shortly.",
    orderingConfirmationDeliveryPickup:
      "Your order will be sent to your stateroom shortly. Your item will be picked up shortly.",
    orderingConfirmationServiceRequest: "Thank you for submitting your service request.",
    orderAmenitiesError:
      "Your order could not be submitted at this time. Please try again later. If the problem persists, please call Reception.",
    orderSubtextStatus3: "There was an issue with your order. Please call Reception from your room.",
    orderSubtextStatus4:
      "Your order has been cancelled. If you have any questions, please call Reception from your room.",
    orderSubtextStatus6: "Delivered to Room",
    orderSubtextStatus7: "Delivered to Room",
    toGoCupAdvisory: "All hot beverages will be served in our eco-friendly to-go cups.",

    securityPhotoNoGuests:
      "There was an issue with your account, please log in again to fix this issue. If the issue persists, please email us at { email } to resolve the issue.",
    securityPhotoNoGuestsEmail: guestInformationEmail,
    OLCIRoom: "Stateroom: { room }",
    OLCIRoomType: "Stateroom Type: { roomType }",
    guestInfoHelp: `If your gender or member number is not correct, please call ${phoneAustralia}.`,
    flightStaysOnFile: `We have a flight on file for you. To have it removed, please call ${phoneAustralia}.`,
    passportsLinkTarget: "{site}/help/passports-and-visas",
    visasLinkTarget: "{site}/frequently-asked-questions.before-you-sail.Will-I-need-a-visa.summary",
    vaccinationsLinkTarget: "{site}/frequently-asked-questions",
    onboardAccountsCashFreeBody:
      "For purchases, we don't use cash or credit cards on board. Instead, you set up an Onboard Account where you simply charge expenses - for things like drinks, casino play, or spa treatments - using your stateroom keycard.",
    creditOnboardTermsAndConditions:
      "By registering a credit card, I authorize Larkway to charge all purchases made on board by me, and by the guests whose accounts I agree to pay, to this card. {lineBreaks} I understand that when we board, an initial authorization of $60 per person aged 18 and over, per day of the cruise, will be placed on this card, and that further authorizations may follow as purchases are made. {lineBreaks} All charges are made in U.S. dollars. My bank may add fees for currency conversion or international transactions, which Larkway does not control and cannot refund.",
    healthQuestionnaireLeavingApp: "You are now leaving the app and going to an external website.",
  };
}

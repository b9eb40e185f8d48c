import { vrxContacts } from "./contacts";

export function vrxTexts() {
  const { billingEmail, clubEmail, clubPhone, guestServicesExtension, servicePhone, siteName } = vrxContacts;
  const onboardCancellation =
    "Shore excursions may be cancelled at the Shore Excursions desk until the deadline printed in your shore excursion brochure. A cancellation fee may apply. Refunds are made as onboard credit.";
  const excursionTerms = [
    onboardCancellation,
    "Shore excursions are provided by independent local operators. Vantrell Line neither owns nor operates them, and you take part at your own risk. Guests under 18 years of age must be accompanied by an adult aged 21 or over.",
    "Please look after your belongings. Vantrell Line is not responsible for items lost or left behind ashore.",
    "Some excursions are physically demanding. Please read the description carefully and choose a tour that suits your health and mobility.",
  ].join(" { lineBreak } ");
  return {
    brand: "Vantrell Line",
    appName: "Helmsight",
    logoAltText: "Vantrell Line Logo",
    privacyPolicyURL: "{site}/en/us/legal-privacy/privacy-policy",
    userID: "Tollard Number",
    loyaltyLevel: "Tollard Star Level",
    topCardTitle: "Where would you like to go next?",
    topCardParagraph: "Explore ports all over the world and find the cruise that is right for you.",
    viewDestinationsUrl: "{site}/en/us/cruise-destinations",
    homeCarouselTitle: "Welcome to Vantrell Line",
    homeCarouselTitle1: "Explore Ashore",
    homeCarouselTitle2: "Dining for Every Taste",
    homeCarouselTitle3: "Relax & Renew",
    homeCarouselTitle4: "Live Music Every Night",
    homeCarouselParagraph1: "Get to know each port with local guides on a shore excursion that suits your interests.",
    homeCarouselParagraph2:
      "Enjoy fresh, regional dishes by our chefs in the Dining Room and our specialty restaurants.",
    homeCarouselParagraph3: "Unwind with a massage, a facial or an hour in the thermal suite.",
    homeCarouselParagraph4:
      "Find your favorite sound, or discover a new one. There is a stage for every taste on every one of our ships.",
    homeCarouselCTA1: "Explore Excursions",
    homeCarouselCTA2: "View Dining",
    homeCarouselCTA3: "Discover the Spa",
    homeCarouselCTA4: "See What's On",
    currentCruise: "Current Cruise",
    allAboardLatestInfo: "All aboard time subject to change. Confirm most current time at gangway before leaving ship.",
    setSail: "Welcome",
    happeningOnBoard: "Daily Program",
    wifiConnectionStep3b: "Reopen Helmsight and enjoy",

    loginUsername: "Email Address / Tollard Number",
    username: "Email Address or Tollard Number",
    exploreExperiences: "Explore Helmsight",
    skipLoginAndExplore: "Skip login & explore Helmsight",
    emailOrIDValidation: "Enter a valid email address or Tollard Number",
    loginInstructions: `Log in with your ${siteName} account or tap on register below. All fields are required.`,
    loginBiometricsInstructions: `Log in with your Touch ID or Face ID, or cancel to log in using your ${siteName} account.`,
    invalidLogin: "Your Email/Tollard Number and/or password does not match our records. Please try again.",
    alreadyHaveAccount: `Already have a ${siteName} account?`,
    loginIntro: "Log in to make the most of your cruise.",
    signedYouIn: "We’ve reset your password and signed you in. Welcome back to Helmsight.",
    onShipPasswordReset: "If you are on board, please see Guest Services to reset your password.",
    touTitle: "Vantrell Line {appName} Terms of Use",
    keycardScanError:
      "There was a problem scanning your stateroom keycard. Please register manually below, or hit the back arrow to try scanning again.",
    toGetStartedScanKeycard: "To get started, scan your stateroom keycard.",
    getCodeFromGuestServices: "Please see Guest Services and provide them with the email address you need reset.",
    usernameReminder: "Your username is the email address you registered with.",
    alreadyReg: `This email address is already registered on ${siteName} or in Helmsight. You can {logIn} or {reset} your password.`,
    alreadyRegSrOnly: `This email address is already registered on ${siteName} or in Helmsight. You can log in or reset your password.`,
    guestNotFound:
      "The information you have entered does not match our records. Please make sure you're entering information that matches your passport and/or stateroom keycard. If the issue persists, please see Guest Services who can check the information we have on file.",
    guestMultiFound:
      "The information you have entered does not match our records. Please make sure you're entering information that matches your passport. If the issue persists, please see Guest Services who can check the information we have on file.",
    ageUnauth: "Only guests age thirteen or older are permitted to register and use Helmsight.",
    simpleLoginDetailsMismatch:
      "Your date of birth and/or stateroom number do not match our records. Please try again.",

    eventsName: "Happening On Board",
    emptyItineraryOnDisembarkDate:
      "Thanks for sailing with Vantrell Line, we look forward to seeing you again in the future.",
    addEventsToItinerary: "Book a shore excursion or add an activity to plan your day.",
    delayedItineraryUpdatesInformation: "Changes to flights, hotels, or transfers may take up to 24 hours to appear.",
    noEventsMessage: "There are currently no scheduled events. Enjoy some music and a drink in one of our lounges.",

    shorexCantBeCancelled: "Please visit the Shore Excursions desk if you need to cancel. Cancellation fees may apply.",
    shorexEventCantBeCancelled:
      "Please visit the Shore Excursions desk if you need to cancel {title}. Cancellation fees may apply.",

    chatHeader: "Messages",
    noContactsFound:
      "We can't find a guest by that name or the guest hasn't registered yet in Helmsight. Please try again.",

    excursionConfirmation: "Shore Excursion Confirmation",
    preCruisePurchaseMultipleURL: "{bookingSite}/secondaryFlow/login?ul=true",
    preCruiseThreeDayCancellation:
      "Please visit the Shore Excursions desk when you get on board if you need to cancel. Cancellation fees may apply.",
    cutoff72HoursInformation:
      "You are within 72 hours of your embarkation. Shore Excursions purchased this close to your embarkation will be billed to your {onboardAccount}, and cannot be canceled until onboard.",
    shorexPurchaseTicketInfo: "Your tickets will be delivered to your stateroom on embarkation day.",
    shorexTermsAndCondtions: excursionTerms,
    shorexDigitalTicketPrecruise: "Your digital ticket will be available on day 1 of your cruise via your Wallet.",

    onboardStatement: "Statement",
    recentChargesMessage:
      "This is your onboard statement. Recent charges may not yet appear. Please see Guest Services if you have any questions.",
    recentChargesLastDayMessage:
      "This is your onboard statement. Last day charges, including any missing items, may not appear. These will be added to your statement and charged to your credit card. Please see Guest Services if you have any questions.",
    stateroom: "Stateroom",
    stateroomNumber: "stateroom #",
    stateroomType: "stateroom type",
    stateroomValidation: "Enter a stateroom",
    charge: "Charges",
    servicesInfo: `To change your communication preferences, please log in at ${siteName}.`,
    noBookingFoundOnShip: "There was an error finding this booking number, please see Guest Services.",
    noBookingFoundOffShip: `There was an error finding this booking number, please call ${servicePhone}.`,
    suitesOrGuests: "Guests",
    changeEmailWarning: `Changing your email address will also change how you log in to Helmsight and ${siteName}. You will be logged out of Helmsight and required to log in again using the new email address. Are you sure you want to continue?`,
    onboardBillingEmail: billingEmail,
    postCruiseStatementCashDepositsInfo:
      "Any balance left over from a cash deposit is paid out at Guest Services before the end of your cruise. If you did not collect yours, please reach out to us.",

    noBoardingPass: `<p>To retrieve boarding passes for your booking party, please make sure that:</p><ol><li>You have checked in online.</li><li>Your cruise has been paid in full.</li></ol><p>To check in please go to <a href="{site}/en/us/my-account" target="_blank">${siteName}</a>.</p>`,
    roomNumber: "Stateroom",
    boardingPassFinePrint: `<p>When you arrive at the pier, our team will check your identity, take your security photo if you have not uploaded one, and hand you your stateroom keycard.</p><p>To make your check-in as quick as possible, please:</p><ol><li>Show this boarding pass to a Vantrell Line representative.</li><li>Bring the credit card that you registered during online check-in.</li><li>Bring identification and proof of citizenship as described in our <a href="{site}/planning/Identification" target="_blank">identification policy</a>.</li><li>Bring the visas that are needed for your cruise.</li></ol>`,
    missingCheckIns: `<p>If a boarding pass is missing, online check-in is not complete for that person. To complete it, please go to <a href="{site}/en/us/my-account" target="_blank">${siteName}</a>.</p>`,
    accessYourWallet: "A simple and fast way to access your boarding pass, Helmpass, and shore excursion tickets.",
    cruisePass: "Helmpass",
    noDigitalKeycardAvailable: "No Helmpass available.",
    covidProtocol:
      "*COVID-19 protocols require that you arrive at your assigned time. All guests must be on board one hour prior to the published sailing time on the { myItinerary } page.",
    cruiseCreditsHeaderText:
      "Any available Future Cruise Credits (FCCs) can be applied to your next Vantrell Line booking. FCCs are applied toward the cruise fare paid to Vantrell Line. FCCs may not be used for additional purchase such as transfers, taxes or airfare. Cruise Credits and Cruise Deposits can be combined.",
    cruiseDepositsHeaderText:
      "Any available Cruise Deposits can be applied to your next Vantrell Line cruise. Credits can be combined with one Deposit.",
    cruiseDepositsSummaryFindCruiseURL: "{site}/en/us/find-a-cruise",

    cancellationPolicyEXCToursInfo: onboardCancellation,
    cancellationPolicyPreCruise1:
      "Shore excursions cancelled more than three days before embarkation will be refunded in full to your credit card.",
    cancellationPolicyPreCruise2:
      "If you cancel on board or within three days of embarkation, a cancellation fee may apply and refunds are made as onboard credit.",
    ticketInfoEarly: "This is not a ticket. Your ticket(s) will be delivered to your stateroom.",
    ticketInfoAtYourLeisure: "This is not a ticket. Please pick-up your ticket(s) from the Shore Excursions desk.",
    ticketInfoMorning:
      "This is not a ticket. Please pick-up your ticket(s) from the Shore Excursions desk upon arrival.",
    ticketInfoNoon:
      "This is not a ticket. Please pick-up your ticket(s) from the Shore Excursions desk no later than an hour prior to your tour departure time.",
    ticketInfoNoArrivalTime:
      "This is not a ticket. Please pick-up your ticket(s) from the Shore Excursions desk no later than an hour prior to your tour departure time.",
    ticketInfoUnavailable:
      "We are unable to retrieve your ticket information at this time. Please see the Shore Excursions staff for your ticket information.",
    shorexTicketTermsAndConditions: excursionTerms,

    diningTitle: "Selvanto{registeredTrademark} Dining",
    diningSubtitle:
      "Enjoy a set dining time or dine whenever you like with our flexible Selvanto program.\nFor something special, make a reservation at one of our specialty restaurants.",
    diningNoCruise:
      "From the elegant Dining Room to our intimate specialty restaurants, every meal is prepared with fresh, regional ingredients.",
    menuDisclaimer: "Menus change daily. Sample menus presented here are an example of the selections offered.",
    noMenu: "Please see guest services for the current {mealString} menu.",
    phoneInfoForReservations: "Dial 88 from any ship telephone to make or cancel a reservation.",
    toCancelReservation:
      "To cancel, please dial 88 from any stateroom or public phone within 24 hours of your reservation.",
    contentWillChange:
      "Content on the page will change as you add or remove selections on the page. To make a reservation including guests not in your stateroom, dial 88 from any ship telephone. All fields are required unless marked as optional.",
    diningMealSlotFullError:
      "You already have a dinner reservation this evening. If you would like to make changes to your evening plans, please dial 88 from any ship telephone.",
    dressCodeTitle: "Suggested Attire",

    spaLandingContact: "To book a treatment, please call or visit the spa on board.",
    spaLandingDisclaimer: "Disclaimer: Services and facilities are subject to availability.",
    spaTreatmentContact: "To book this treatment, please call or visit the spa on board.",

    infoBody:
      "Welcome to the {brand} {appName} chat feature.\nTo begin chatting with a fellow guest, open your contact list. We’ve already added the other guests in your stateroom. To add another guest, simply search by first or last name on the Contacts page.",
    chatHelp:
      "Welcome to the {brand} {appName} chat feature.\nTo begin chatting with a fellow guest, click on the person with a plus icon above to arrive at your contacts list where you will automatically see your roommates added. To add new guests, simply search by first or last name and add them to your contacts then message them directly.",
    smartBannerTitle: "Helmsight",

    unauthComplimentarySubtitle: `Enjoy complimentary access to ${siteName} when you're on board.`,
    unauthDiningSubtitle: "View menus for all of our appealing onboard dining venues.",
    unauthItinerarySubtitle:
      "Stay on top of your activities, including booked shore excursions, dining reservations and more. {lineBreaks} Any pre-booked experiences will be available in your itinerary once you have boarded.",
    unauthNewsTitle: "Daily news will be available once you're on board.",
    unauthNewsSubtitle: "Read the day's news from around the world, free of charge, wherever you are on the ship.",
    newsExternalSite: "You are now leaving Helmsight and going to an external website.",

    contactInfoIncorrect: `If your Tollard Number or Date of Birth is not correct, please contact us at ${clubPhone} or email us at {email}`,
    emailSubject: "Helmsight Inquiry: Change/Update Name, Tollard Number, and/or Date of Birth",
    loyaltyClubEmail: clubEmail,

    anonymousFeedbackParagraph: `If you would like to be contacted in response to your comments please provide your name and stateroom below. If you require an immediate response, please call Guest Services by dialing ${guestServicesExtension}.`,
    nonanonymousFeedbackParagraph: `If you would like to be contacted in response to your comments please check the box below. If you require an immediate response, please call Guest Services by dialing ${guestServicesExtension}.`,
    nonanonymousFeedbackSubmit: `Please note it may take up to two hours for Guest Services to reach out to you. If you require immediate resolution please call Guest Services by dialing ${guestServicesExtension}.`,
    submitSuiteRequired:
      "Guest Services needs your stateroom number to contact you. If you'd like to leave this feedback anonymously please uncheck the \"I'd like to be contacted by Guest Services\" box.",

    orderingSubtitle:
      "Schedule a pick-up, delivery or request a service for your stateroom. You can send one type of request at a time.",
    orderingConfirmationDelivery: "Your order will be sent to your stateroom shortly.",
    orderingConfirmationPickup: "Your item will be picked up shortly.",
    orderingConfirmationDeliveryPickup:
      "Your order will be sent to your stateroom shortly. Your item will be picked up shortly.",
    orderingConfirmationServiceRequest: "Thank you for submitting your service request.",
    orderAmenitiesError:
      "Your order could not be submitted at this time. Please try again later. If the problem persists, please call Guest Services.",
    orderSubtextStatus3: `There was an issue with your order. Please call Guest Services by dialing ${guestServicesExtension}.`,
    orderSubtextStatus4: `Your order has been cancelled. If you have any questions, please call Guest Services by dialing ${guestServicesExtension}.`,
    orderSubtextStatus6: "Delivered to Stateroom",
    orderSubtextStatus7: "Delivered to Stateroom",

    guestInfoHelp: `If your gender or Tollard Number is not correct, please call ${clubPhone}.`,
    flightStaysOnFile: `We have a flight on file for you. To have it removed, please call ${servicePhone}.`,
    OLCIRoom: "Stateroom: { room }",
    OLCIRoomType: "Stateroom Type: { roomType }",
    passportsLinkTarget: "{site}/en/us/faq/travel-documents",
    visasLinkTarget: "{site}/en/us/faq/travel-documents",
    vaccinationsLinkTarget: "{site}/en/us/faq/travel-documents",
    onboardAccountsCashFreeBody:
      "For purchases, we don't use cash or credit cards on board. Instead, you set up an Onboard Account where you simply charge expenses - for things like drinks, casino play, or spa treatments - using your stateroom keycard.",
    creditOnboardTermsAndConditions:
      "By registering a credit card, I authorize Vantrell Line to charge all purchases made on board by me, and by the guests whose accounts I agree to pay, to this card. {lineBreaks} I understand that when we board, an initial authorization of $60 per person aged 18 and over, per day of the cruise, will be placed on this card, and that further authorizations may follow as purchases are made. {lineBreaks} All charges are made in U.S. dollars. My bank may add fees for currency conversion or international transactions, which Vantrell Line does not control and cannot refund.",

    toGoCupAdvisory:
      "All hot beverages will be served in our eco-friendly to-go cups. Customization of coffees and chinaware cups will be available upon request at the counter.",
    healthQuestionnaireLeavingApp: `You are now leaving Vantrell Line Helmsight and going to ${siteName}.`,
    barcodeScannerUnavailable: "Camera access is required to scan. Allow camera access for Vantrell in your",
    deviceSettings: "device settings",

    chargeOnboardStatement: "A charge will be shown on your onboard statement.",
    internetPlanInstructions: "Internet Plan instructions.",
    toActivateYourInternetPlan: "To activate your internet plan go {here}.",
    internetInstructionPlan1: "Login with your stateroom # & DoB.",
    internetInstructionPlan2: "Select the Vuro Redirur option.",
    internetInstructionPlan3: "Confirm your purchase for a single device.",
    disclaimerInternetSection:
      "Your WiFi Vuro redirur will be charged to your onboard account and will be refunded within 48 hours.",

    disclaimerBuyNow: "*Bountiva Package must be applied to all guests",
    disclaimerPurchase:
      "By clicking purchase you agree to have your onboard account charged with the total value shown below.",
    perPerson: "per person",
    PerPersonPerDay: "per person per day",
    onlyRate: "Only {rate}",
    offersExpiresOn: "This offer expires on {date}",
    purchased: "Purchased",
    buyNow: "Buy Now",
    protectionPlanIncrease: "Protection Plan Increase",
    offersExpiredOn: "This offer expired on {date}",

    embarkationCardViewBoardingPassLabel: "Boarding Pass",
  };
}

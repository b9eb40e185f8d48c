/**
 * Texts about the daily crew contribution: the choices, the notes on charges and the replies after
 * a selection. `common` spreads them into one flat object, so a name used again in a later group
 * there would replace the one here. The three texts with `{ status }` need that value from the
 * caller; with "adjusted out", the last one reads "You have adjusted out of a contribution."
 * `selectionMayHaveArrived` is for an unknown outcome, so it must not say that the selection
 * failed: it asks guests to check their statement before they choose again.
 */
export const crewAppreciation = {
  crewAppreciation: "Crew Appreciation",
  crewAppreciationAdjustedIn: "adjusted in",
  crewAppreciationAdjustedOut: "adjusted out",
  appreciationThankYou:
    "On behalf of our team members who are dedicated to your well-being here on board, we thank you for your appreciation and recognition of their service to you and wish you a pleasant continuation of your cruise.",
  appreciationOptIn: "You have { status } to the standard contribution.",
  appreciationOptInCustom: "You have { status } with your own contribution.",
  appreciationOptOut: "You have { status } of a contribution.",
  optInDisclaimer:
    "A one-time charge will be added to your onboard account for the total amount shown. Contact guest services if you'd like to change your selection.",
  optOutDisclaimer: "Contact guest services if you’d like to change your selection.",
  selectionMadeDisclaimer:
    "If a daily per person charge was selected, this will show on your onboard statement as a one-time charge for the total amount. Contact guest services if you'd like to change your selection.",
  thankYouSelection: "Thank you for making a selection.",
  selectionMayHaveArrived:
    "The connection was lost before we could confirm your selection. It may have reached us: please check your onboard statement or ask Guest Services before you make it once more.",
  crewAppreciationDescription:
    "In recognition of the efforts put forth by our team members, a daily Crew Appreciation is typically added to each guest’s account. Please indicate your preference below.",
  crewAppreciationSelection:
    "Once your selection has been made please contact guest services to make another selection.",
  crewAppreciationDailyPerPerson: "Daily per person",
  crewAppreciationAdjustIn: "Adjust In",
  crewAppreciationDisclaimer: "The standard contribution charge.",
  crewAppreciationContributionCharge: "Contribute your own daily charge.",
  crewAppreciationSelectYourOwn: "Select your own",
  crewAppreciationAdjustOutDescription: "No crew appreciation will be applied to your account.",
  crewAppreciationAdjustOut: "Adjust Out",
  crewAppreciationNumberOfDays: "# of days",
  crewAppreciationTotal: "Total",
  crewAppreciationFinalizeSelection: "Finalize Selection",
  crewAppreciationCustomAmountError: "Please enter a number greater than 0.",
  crewAppreciationReminderMessage: "Please make a selection for Crew Appreciation.",
  crewAppreciationCustomAmountInputAnnouncement: "Enter your daily charge amount.",
};

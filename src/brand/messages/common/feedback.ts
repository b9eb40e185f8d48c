/**
 * Texts for the feedback form and for submitting classes, which `common` merges with the other
 * groups. `feedbackMayHaveArrived` is separate from `feedbackSubmissionError` because after a lost
 * connection the feedback may have been received. The limit of 10,000 characters is written into
 * its text and not inserted, so it doesn't follow a limit set in code. The LKQ text
 * `submitSuiteRequired` quotes `contactMe` word for word, so change both together.
 */
export const feedback = {
  contactMe: "I'd like to be contacted by Guest Services",
  contactGuest: "***Please CONTACT this guest***",
  doNotContactGuest: "***Please DO NOT contact this guest***",
  feedbackPageTitle: "Submit Feedback",
  feedbackText: "feedback",
  feedbackParagraph:
    "In our efforts to ensure we are meeting your highest expectations, we would appreciate your feedback in the space provided below.",
  anonymousFeedbackSubmit: "Your feedback will help us to continue to provide unforgettable experiences.",
  submitFeedback: "Submit",
  submittedFeedbackTitle: "Thank you for submitting feedback!",
  submitAdditionalFeedback: "Submit Additional Feedback",
  submitFeedbackRequired: "Please enter your feedback",
  submitFeedbackCharLimit: "Please limit feedback to 10,000 characters or less",
  feedbackNoNetworkError:
    "Your feedback cannot be sent at this time. Please re-submit once you've connected to the ship network.",
  feedbackSubmissionError: "Error submitting feedback. Please try again later.",
  feedbackMayHaveArrived:
    "The connection was lost before we could confirm your feedback. It may have reached us. You can submit it once more to be sure.",
  backToMainMenu: "Back to main menu",
  sendUsFeedback: "Send us feedback",

  stayInTouch: "Stay in Touch",
  submittedClassesSuccess: "Your classes have been submitted.",
  submittedClassesFailure:
    "Unfortunately, we were not able to submit your classes at this time. Please try again later.",
  success: "Success!",
  uhoh: "Uh-oh!",
  selectCourses: "Select Courses",
};

/*
 * Holds a consent configuration that ConsentServiceTests uses as its default. Some tests alter it
 * by replacing text, so a change to the "consent" key or to a view's type name can make their
 * replacement do nothing without any error.
 */
namespace Orlith.Tests;

internal static class ConsentViews
{
    /// <summary>A configuration in which everything is asked when the SDK starts.</summary>
    public const string All = """
        { "consent": { "consentTypeViewConfigurations": [
          { "consentType": "AdvertisingIdentifier", "askForConsentAutomatically": true,
            "consentViewTypeName": "Orlith.Privacy.AdvertisingIdentifierConsentView" },
          { "consentType": "Legal", "askForConsentAutomatically": true,
            "consentViewTypeName": "Orlith.Privacy.Usercentrics.UsercentricsConsentView" },
          { "consentType": "AgeCompliance", "askForConsentAutomatically": true,
            "consentViewTypeName": "Orlith.Privacy.UserAgeRange.UserAgeRangeConsentView" } ] } }
        """;
}

/*
 * Settles the question of age by the rule for the handset's country and region. Show finds the
 * rule, asks the platform only if there is one, and passes the three-way result (yes, no or open)
 * first to Report for analytics and then to ConsentOf, which makes the consent. No state is kept
 * between calls.
 */
using Device;
using Orlith.Firebase;

namespace Orlith.Privacy.UserAgeRange;

/// <summary>Finds out whether the player is old enough for the law of his country.</summary>
public sealed class UserAgeRangeConsentView : IConsentView
{
    public ConsentType SupportedConsentTypes => ConsentType.AgeCompliance;

    /// <summary>
    /// Empty, since the result here depends only on the rule and the platform's answer.
    /// </summary>
    public void SetUserUnderChildProtection(bool isUnderChildProtection) { }

    public async Task<ConsentViewResult> Show()
    {
        var platform = Handset.Current.Privacy;
        var rules = Core.Config.GetConfigNode<UserAgeRangeConfigNode>();
        // Without a rule, consent is granted and nothing is asked or reported. By the default
        // rules, "US" with "USTX" needs an age of 13, while "US" with another region has no rule.
        if (rules.FindRegulation(platform.Country, platform.Region) is not { } rule)
            return new(new Consent(ConsentType.AgeCompliance, ConsentStatus.Granted));
        // No answer gives an error without consents, which callers can tell from a denial. Nothing
        // is reported then.
        if (await platform.AskAsync(rule.RequiredAge) is not { } answers)
            return new("The player has not said how old he is.");
        var isOldEnough = answers.Age.IsAtLeast(rule.RequiredAge);
        Report(isOldEnough);
        return new(ConsentOf(rule, isOldEnough));
    }

    /// <summary>
    /// Throws at the call itself, not through a failed task, because the method isn't async.
    /// </summary>
    public Task<ConsentViewResult> ShowLegalConsentManagement() => throw new NotSupportedException();

    /// <summary>Reports the answer. Analytics ask for consent themselves.</summary>
    private static void Report(bool? isOldEnough) =>
        Core.GetService<IFirebaseService>()
            ?.LogEvent(
                isOldEnough switch
                {
                    true => "age_compliance_granted",
                    false => "age_compliance_denied",
                    null => "age_compliance_declined",
                },
                new Dictionary<string, object?> { ["reason"] = "the player's own answer" }
            );

    /// <summary>
    /// An open answer (null) is decided by the rule. With the default rules it grants consent in
    /// Texas but denies it in Brazil, where the flag tells it from a clear no.
    /// </summary>
    private static Consent ConsentOf(UserAgeRangeRegulation rule, bool? isOldEnough) =>
        isOldEnough switch
        {
            true => new(ConsentType.AgeCompliance, ConsentStatus.Granted),
            false => new(ConsentType.AgeCompliance, ConsentStatus.Denied),
            null when rule.NonStrictAgeResultTreatment == NonStrictAgeResultTreatment.TreatAsGeneralAudience => new(
                ConsentType.AgeCompliance,
                ConsentStatus.Granted
            ),
            null => new(ConsentType.AgeCompliance, ConsentStatus.Denied, ConsentContextFlags.NoStrictAgeSignal),
        };
}

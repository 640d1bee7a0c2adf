/*
 * Hands the legal question to the platform and turns the outcome into one consent for each
 * service. SetUserUnderChildProtection picks the rule set and so has to come before Show to affect
 * the question. The view holds no state of its own: rule set, layout and decisions all live in the
 * shared platform object.
 */
using Device;

namespace Orlith.Privacy.Usercentrics;

/// <summary>Lets the platform ask what each service may do.</summary>
public sealed class UsercentricsConsentView : IConsentView
{
    private static PrivacyCentre Platform => Handset.Current.Privacy;

    public ConsentType SupportedConsentTypes => ConsentType.Legal;

    public void SetUserUnderChildProtection(bool isUnderChildProtection)
    {
        var settings = Core.Config.GetConfigNode<UsercentricsConfigNode>();
        Platform.ProtectsMinors = isUnderChildProtection;
        // GeneralRuleSetId needs both an unprotected player and the setting turned off.
        // ProtectsMinors follows the argument in either case.
        Platform.RuleSet =
            isUnderChildProtection || settings.UseGeneralRuleSetRegardlessOfAge
                ? settings.RuleSetId
                : settings.GeneralRuleSetId;
    }

    public async Task<ConsentViewResult> Show()
    {
        var settings = Core.Config.GetConfigNode<UsercentricsConfigNode>();
        Platform.Layout = settings.PopupLayout;
        return ResultOf(await Platform.AskAsync(isForced: settings.ForcePopupDisplay));
    }

    public async Task<ConsentViewResult> ShowLegalConsentManagement() => ResultOf(await Platform.ChangeAsync());

    /// <summary>
    /// The answers only show that the player did answer; the decisions are read from the platform,
    /// so this must run after the question has ended.
    /// </summary>
    private static ConsentViewResult ResultOf(PrivacyAnswers? answers) =>
        answers == null ? new("The player has left without an answer.") : new([.. PrivacyTopic.All.SelectMany(Of)]);

    /// <summary>
    /// The decision on a topic holds for all its services: a granted topic with three services
    /// gives three granted consents.
    /// </summary>
    private static IEnumerable<Consent> Of(PrivacyTopic topic)
    {
        var status = Platform.Allows(topic) ? ConsentStatus.Granted : ConsentStatus.Denied;
        return topic.Services.Select(service => new Consent(ConsentType.Legal, service, status));
    }
}

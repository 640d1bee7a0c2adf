/*
 * Builds a tester panel over the running ConsentService: buttons that ask, open the management,
 * forget answers or copy a list, and two parts that show the consents and the diagnostics. The
 * parts are drawn by static methods that read the service afresh, and the service's events refresh
 * them until the factory is destroyed. Legal consents are matched with the privacy topics, so that
 * services without a topic stand out.
 */
using System.Text;
using Device;
using Orlith.Privacy.Usercentrics;
using Orlith.TesterGUI;

namespace Orlith.Privacy;

/// <summary>Shows what the player has agreed to, and can ask him again.</summary>
public sealed class ConsentFoldout : ITesterGUIFoldout
{
    public string Name => "Consent";

    public void FillContent(ElementFactory factory)
    {
        // The class itself is needed, not just the interface, because the diagnostics read its
        // internal views and configuration. Another implementation ends up at the label, too.
        if (Core.GetService<IConsentService>() is not ConsentService service)
        {
            factory.AddLabel("IConsentService not available.");
            return;
        }
        // Holds the last error for the diagnostics. The lambda below captures the variable, not
        // its value, so a refresh after OnFailed passes the new text.
        var failure = "";
        var row = factory.AddRow();
        row.AddButton("Ask for consent (Legal)", () => service.AskForConsentAsync(ConsentType.Legal).Forget());
        row.AddButton("Open consent management", () => service.OpenConsentManagementAsync().Forget());
        row.AddButton(
            "Forget answers",
            () =>
            {
                // Clears the stored answers alone. The running service keeps its own in memory, so
                // the lists here stay as they are.
                Handset.Current.Privacy.Answers = null;
                factory.LogResult("The next start asks again.");
            }
        );
        row.AddButton(
            "Copy Legal list",
            () =>
            {
                InputState.Current.Clipboard.Text = ListOf(service);
                factory.LogResult("Copied Legal list");
            }
        );

        var consents = factory.AddSubFactory("Consents", part => FillConsents(part, service));
        var diagnostics = factory.AddSubFactory("Diagnostics", part => FillDiagnostics(part, service, failure));
        // Subscribed after both parts exist, because the handlers refresh them.
        service.ConsentChanged += OnChanged;
        service.AskForConsentFailed += OnFailed;
        factory.Destroyed += () =>
        {
            service.ConsentChanged -= OnChanged;
            service.AskForConsentFailed -= OnFailed;
        };

        void OnChanged(ConsentType changed)
        {
            consents.Refresh();
            diagnostics.Refresh();
        }

        // A failure redraws the diagnostics alone. If other views did answer in the same round,
        // OnChanged has already redrawn both parts.
        void OnFailed(string error)
        {
            failure = error;
            diagnostics.Refresh();
        }
    }

    private static void FillConsents(ElementFactory part, ConsentService service)
    {
        var legal = service.GetConsents(ConsentType.Legal);
        part.AddHeader("Summary");
        part.AddLabel($"Legal consents: {legal.Count}");
        part.AddLabel($"Age Compliance: {StatusOf(service, ConsentType.AgeCompliance)}");
        part.AddLabel($"Advertising Identifier: {StatusOf(service, ConsentType.AdvertisingIdentifier)}");
        part.AddLabel($"Usercentrics country: {OrDash(Handset.Current.Privacy.Country)}");
        part.AddLabel($"Usercentrics active ruleset: {OrDash(Handset.Current.Privacy.RuleSet)}");
        part.AddHeader("Legal");
        // The service keeps the consents in the order in which they first arrived; sorting by
        // identifier makes two lists comparable.
        foreach (var consent in legal.OrderBy(static one => one.ServiceIdentifier, StringComparer.Ordinal))
            part.AddLabel(Describe(consent));
        if (legal.Count == 0)
            part.AddLabel("— (no legal consents returned)");
        part.AddLabel($"Last refresh: {DateTime.Now:HH:mm:ss}").Color = UIStyles.DimColor;
    }

    private static void FillDiagnostics(ElementFactory part, ConsentService service, string failure)
    {
        part.AddHeader("Service");
        part.AddLabel($"Implementation: {service.GetType().FullName}");
        part.AddLabel($"supportedConsentTypes: {service.SupportedConsentTypes}");
        part.AddHeader("Asked flags");
        // These are single kinds, since DidAskForConsent is true for a combination only when all
        // its kinds were asked.
        foreach (
            var type in (ConsentType[])[ConsentType.AgeCompliance, ConsentType.Legal, ConsentType.AdvertisingIdentifier]
        )
            part.AddBoolStatus($"DidAskForConsent({type})", () => service.DidAskForConsent(type));
        if (failure.Length > 0)
            part.AddLabel($"Last AskForConsentFailed: {failure}").Color = UIStyles.ErrorColor;
        part.AddHeader("Usercentrics");
        // The location and active ruleset come from the device, the two ruleset ids from the
        // configuration, so the labels let both sides be compared.
        var (platform, rules) = (Handset.Current.Privacy, Core.Config.GetConfigNode<UsercentricsConfigNode>());
        part.AddLabel($"Location: {OrDash(platform.Country)} / {OrDash(platform.Region)}");
        part.AddLabel($"Active ruleset: {OrDash(platform.RuleSet)}");
        part.AddLabel($"Age restricted: {OrDash(rules.RuleSetId)}");
        part.AddLabel($"General: {OrDash(rules.GeneralRuleSetId)}");
        part.AddHeader("Configured views");
        foreach (var view in service.Views)
            part.AddLabel($"- {view.ConsentType} => {view.ViewType.FullName}");
        part.AddHeader("Config");
        // Lists the raw entries, while the views above are what the service made of them. An entry
        // that appears here alone led to no view.
        foreach (var entry in service.ConfigNode.ConsentTypeViewConfigurations)
            part.AddLabel(
                $"- {entry.ConsentType} | autoAsk={entry.AskForConsentAutomatically} | view='{entry.ConsentViewTypeName}'"
            );
    }

    private static string OrDash(string text) => text.Length > 0 ? text : "—";

    /// <summary>
    /// Takes the first consent, which suits the age and the advertising identifier: GetConsents
    /// returns exactly one for them.
    /// </summary>
    private static string StatusOf(ConsentService service, ConsentType type) =>
        service.GetConsents(type).FirstOrDefault() is { } consent
            ? $"{consent.Status} (contextFlags: {consent.ContextFlags})"
            : "—";

    /// <summary>
    /// Null if no topic lists the service; Describe and ListOf turn that into NOT PROVIDED.
    /// </summary>
    private static PrivacyTopic? TopicOf(string service) =>
        PrivacyTopic.All.FirstOrDefault(one => one.Services.Contains(service));

    /// <summary>
    /// A service "abc" without a topic, once granted, reads "NOT PROVIDED (abc) =&gt; Granted".
    /// </summary>
    private static string Describe(Consent consent) =>
        $"{TopicOf(consent.ServiceIdentifier)?.Id ?? "NOT PROVIDED"} ({consent.ServiceIdentifier}) => {consent.Status}";

    private static string ListOf(ConsentService service)
    {
        var legal = service.GetConsents(ConsentType.Legal);
        var text = new StringBuilder($"Legal consents ({legal.Count}) @ {DateTime.Now:yyyy-MM-dd HH:mm:ss}\n");
        foreach (var consent in legal.OrderBy(static one => one.ServiceIdentifier, StringComparer.Ordinal))
            text.AppendLine(Describe(consent));
        // Collects the identifiers without a topic, to repeat them at the end of the copied text,
        // where they are easier to find than among the other lines.
        string[] missing =
        [
            .. legal.Select(static one => one.ServiceIdentifier).Where(static id => TopicOf(id) == null),
        ];
        if (missing.Length > 0)
            text.AppendLine("\nNOT PROVIDED ids:").AppendJoin('\n', missing.Order(StringComparer.Ordinal));
        return text.ToString();
    }
}

/*
 * Shows a tester the state of attribution and lets him trigger links and purchases by hand.
 * FillContent hands the GUI lambdas that read the service whenever they are called, while the
 * invite link and the sample address are worked out once, during the filling. What the interface
 * doesn't offer is asked by a type test for AppsFlyerService, so these entries read false with
 * another implementation.
 */
using Orlith.TesterGUI;

namespace Orlith.Attribution;

public sealed class AppsFlyerFoldout : ITesterGUIFoldout
{
    private const double DummyRevenue = 100;

    public string Name => "AppsFlyer";

    public void FillContent(ElementFactory factory)
    {
        if (Core.GetService<IAttributionService>() is not { } service)
        {
            factory.AddLabel("No attribution service.");
            return;
        }
        factory.AddBoolStatus("Started", () => service.IsAttributionProviderStarted);
        factory.AddLabel(() => $"Where the player has come from: {Describe(service.ConversionData)}");
        factory.AddLabel(() => $"Last link: {service.DeepLinkData?.GetValueOrDefault("deep_link_value") ?? "none"}");
        factory.AddBoolStatus(
            "Notices when the game is removed",
            () => service is AppsFlyerService { HasUninstallToken: true }
        );
        factory.AddBoolStatus("Sees purchases by itself", () => service is AppsFlyerService { SeesPurchases: true });
        // Read during the filling, so it is null here if the partner hasn't started by then.
        factory.AddCopiableValue("Invite link", service.InviteLink);
        var link = $"{Application.Product.ToLowerInvariant()}://shop";
        factory.AddTextField("Open a link", link, Device.Handset.Current.Links.Open);
        factory.AddButton(
            "Track Dummy Custom Purchase",
            () => service.TrackCustomPurchase(DummyRevenue, "USD", "dummy_content_id", "dummy_source")
        );
        factory.AddButton(
            "Track Dummy Purchase",
            () =>
            {
                // TrackPurchase sends nothing when SeesPurchases is true. The message tests the
                // same property to tell which case happened.
                service.TrackPurchase(DummyRevenue, "USD", "dummy_content_id");
                factory.LogResult(
                    service is AppsFlyerService { SeesPurchases: true }
                        ? "Not told: the partner watches the store by itself"
                        : $"Told of {DummyRevenue} USD; see {Device.Partners.LogName}"
                );
            }
        );
    }

    /// <summary>
    /// Null while no origin has arrived.
    /// </summary>
    private static string Describe(IReadOnlyDictionary<string, string>? data) =>
        data == null ? "unknown" : string.Join(", ", data.Select(static pair => $"{pair.Key} {pair.Value}"));
}

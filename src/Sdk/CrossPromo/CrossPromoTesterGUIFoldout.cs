/*
 * Builds a test panel that drives the running cross-promotion service by hand. FillContent lays
 * out the controls once; their callbacks run later and share two captured locals, the chosen
 * placement and the last banner. Showing an advertisement takes it from the service and writes its
 * events to the panel's log. The server section works apart from the service, with a client of its
 * own whose answers are only logged.
 */
using Device;
using Orlith.TesterGUI;

namespace Orlith.CrossPromo;

/// <summary>Shows the studio's own advertisements without all that otherwise decides about them.</summary>
public sealed class CrossPromoTesterGUIFoldout : ITesterGUIFoldout
{
    private const string OwnStore = "its own";

    public string Name => "Cross-Promotion";

    public void FillContent(ElementFactory factory)
    {
        if (Core.GetService<ICrossPromoService>() is not { } service)
        {
            factory.AddLabel("No cross-promotion service.");
            return;
        }
        // Both locals outlive this method because the callbacks capture them. A new choice in the
        // list therefore counts for the next click and the next availability check, without
        // building the panel again.
        IAd? banner = null;
        var placement = "default";
        factory.AddDropdownField(
            "Placement",
            [
                placement,
                PromotionClient.OfflineQueue,
                .. Core.Config.GetConfigNode<CrossPromoConfigNode>().AdditionalQueues,
            ],
            chosen => placement = chosen
        );
        factory.AddHeader("Show ads");
        var row = factory.AddRow();
        foreach (var unit in (AdUnit[])[AdUnit.Rewarded, AdUnit.Interstitial, AdUnit.Banner, AdUnit.MoreGames])
            row.AddButton($"Show {unit}", () => Show(unit));
        row.AddButton("Hide Banner", Hide);
        factory.AddHeader("Availability");
        // Lists each kind, also those without a button above, such as EmbeddedSquare and
        // InteractiveIcon.
        foreach (var unit in Enum.GetValues<AdUnit>())
            factory.AddBoolStatus($"{unit}", () => service.IsAdAvailable(unit, placement));
        AddServer(factory);
        factory.AddHeader("Installed games");
        var phone = Handset.Current;
        foreach (var package in phone.Promotion.Packages)
            factory.AddToggle(package, phone.Apps.Contains(package), isOn => phone.Apps.Set(package, isOn));

        void Show(AdUnit unit)
        {
            if (service.GetAd(unit, placement) is not { } ad)
            {
                factory.LogResult($"{unit}: no ad");
                return;
            }
            // The handlers are attached before Show, so events that it raises at once are logged
            // too. For a list of games DisplayedAdInfo is null, and the line ends without a name.
            ad.Shown += () => factory.LogResult($"{unit} Shown {ad.DisplayedAdInfo?.CreativeName}");
            ad.ShowFailed += () => factory.LogResult($"{unit} ShowFailed");
            ad.Hidden += () => factory.LogResult($"{unit} Hidden");
            ad.Clicked += () => factory.LogResult($"{unit} Clicked");
            // Kept because GetAd makes a new object for each call; only this one can hide the
            // banner that it showed.
            if (unit == AdUnit.Banner)
                banner = ad;
            ad.Show();
        }

        void Hide()
        {
            if (banner == null)
                factory.LogResult("No Banner");
            banner?.Hide();
        }
    }

    private static void AddServer(ElementFactory factory)
    {
        factory.AddHeader("Server");
        factory.AddDropdownField(
            "Pretend to come from the store",
            [OwnStore, .. TargetStore.All.Select(static store => store.Id)],
            chosen =>
            {
                // The label for the own store is no store id, so it is never stored as one.
                TargetStore.Emulated.Value = chosen == OwnStore ? "" : chosen;
                factory.LogResult("Asked for when the services begin anew (Cleanup, Core Reinit)");
            },
            TargetStore.Emulated.Value
        );
        var client = new PromotionClient(Core.Config.GetConfigNode<CrossPromoConfigNode>());
        factory.AddButton("Ask for whitelist", () => AskForWhitelistAsync(factory, client).Forget());
        factory.AddButton("Ask for signature", () => AskForSignatureAsync(factory, client).Forget());
    }

    private static async Task AskForWhitelistAsync(ElementFactory factory, PromotionClient client)
    {
        var packages = await client.AskForWhitelistAsync();
        factory.LogResult(packages == null ? "No whitelist" : $"Whitelist: {string.Join(", ", packages)}");
    }

    private static async Task AskForSignatureAsync(ElementFactory factory, PromotionClient client)
    {
        // Takes the first package of the list and asks as if for an interstitial, so the result
        // tells nothing about other games or kinds.
        var package = Handset.Current.Promotion.Packages.FirstOrDefault("");
        var signature = await client.AskForSignatureAsync(package, AdUnit.Interstitial);
        factory.LogResult(
            signature == null
                ? "No signature"
                : $"Signed: {signature.SourceAppId} may advertise {signature.PromotedAppId} in campaign {signature.CampaignId}"
        );
    }
}

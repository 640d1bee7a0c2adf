using System.Globalization;
using Orlith.TesterGUI;

namespace Orlith.Advertisements.LevelPlay;

/// <summary>Each place that the network sells, by itself.</summary>
[DefaultVisibility(false)]
public sealed class LevelPlayDebugFoldout : ITesterGUIFoldout
{
    public string Name => "LevelPlay Debug";

    public void FillContent(ElementFactory factory)
    {
        if (Core.GetService<IAdvertisementsService>() is not { } service)
        {
            factory.AddLabel("No advertisements service.");
            return;
        }
        var start = factory.AddButton(
            "Ensure LevelPlay initialized",
            static () => LevelPlayInitializer.Current.StartAsync().Forget()
        );
        factory.Content.Every(.2, () => start.IsEnabled = !Device.Handset.Current.Mediation.HasStarted);
        Add(factory, "Interstitials", service.GetAdUnitController<IInterstitialAdResult>());
        Add(factory, "Rewardeds", service.GetAdUnitController<IRewardedAdResult>());
        Add(factory, "Banners", service.GetBannerController());
    }

    private static void Add(ElementFactory factory, string name, IAdUnitControllerBase? controller)
    {
        var providers = controller switch
        {
            AdUnitControllerBase<IInterstitialAdResult> unit => Find(unit),
            AdUnitControllerBase<IRewardedAdResult> unit => Find(unit),
            AdUnitControllerBase<IBannerAdResult> unit => Find(unit),
            _ => null,
        };
        if (providers is not { } manager)
            return;

        factory.AddSubFactory(name, part => Fill(part, manager));
    }

    private static AdUnitManager? Find<T>(AdUnitControllerBase<T> unit)
        where T : class, IAdResult => unit.Providers.OfType<LevelPlayProviderBase<T>>().FirstOrDefault()?.Manager;

    private static void Fill(ElementFactory part, AdUnitManager manager)
    {
        var row = part.AddRow();
        row.AddButton("LoadAll", manager.LoadAll);
        row.AddButton("Show", () => manager.Show("Test"));
        row.AddButton("Hide", manager.Hide);
        row.AddButton("List anew", () => ((FoldoutElement)part.Content).Refresh());
        foreach (var ad in manager.Ads.ToArray())
        {
            var box = part.AddRoundedBox();
            box.AddHeader(ad.Network.UnitId);
            box.AddButton("Load Ad", ad.Load);
            box.AddBoolStatus("Ready", () => ad.IsReady);
            box.AddBoolStatus("Loading", () => ad.IsLoading);
            box.AddBoolStatus("WasShown", () => ad.WasShown);
            box.AddLabel(() => string.Create(CultureInfo.InvariantCulture, $"Revenue: {ad.Revenue:0.####} USD"));
        }
    }
}

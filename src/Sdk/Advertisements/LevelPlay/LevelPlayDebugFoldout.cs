/*
 * Builds a tester page that works on the network's single places and shows what becomes of them.
 * FillContent asks the advertisements service for the controller of each kind, and Add finds the
 * AdUnitManager behind it. Fill then draws the manager's buttons and, for each of its places, a
 * box with buttons, statuses and a log. Follow feeds that log from the place's events until the
 * page is destroyed. The buttons act on the same manager and places that the game uses, so a test
 * here changes the state that the providers see.
 */
using System.Globalization;
using Device;
using Orlith.TesterGUI;

namespace Orlith.Advertisements.LevelPlay;

/// <summary>Shows each place that the network sells by itself.</summary>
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
        // The start ends some time after the click and can be begun elsewhere too, so the button's
        // state is polled and not set by the click.
        factory.Content.Every(.2, () => start.IsEnabled = !Handset.Current.Mediation.HasStarted);
        Add(factory, "Interstitials", service.GetAdUnitController<IInterstitialAdResult>());
        Add(factory, "Rewardeds", service.GetAdUnitController<IRewardedAdResult>());
        Add(factory, "Banners", service.GetBannerController());
    }

    private static void Add(ElementFactory factory, string name, IAdUnitControllerBase? controller)
    {
        // The result type is part of the controller's type, so each kind needs its own case to
        // call Find with the right T. A null controller matches none and gives null.
        var providers = controller switch
        {
            AdUnitControllerBase<IInterstitialAdResult> unit => Find(unit),
            AdUnitControllerBase<IRewardedAdResult> unit => Find(unit),
            AdUnitControllerBase<IBannerAdResult> unit => Find(unit),
            _ => null,
        };
        // A kind gets no section when it has no controller, no provider of this network, or a
        // provider whose Manager isn't set yet because Initialize has not run.
        if (providers is not { } manager)
            return;

        factory.AddSubFactory(name, part => Fill(factory, part, manager, controller is IBannerController));
    }

    private static AdUnitManager? Find<T>(AdUnitControllerBase<T> unit)
        where T : class, IAdResult => unit.Providers.OfType<LevelPlayProviderBase<T>>().FirstOrDefault()?.Manager;

    private static void Fill(ElementFactory page, ElementFactory part, AdUnitManager manager, bool areBanners)
    {
        var row = part.AddRow();
        row.AddButton("LoadAll", manager.LoadAll);
        row.AddButton("Show", () => manager.Show("Test"));
        if (areBanners)
        {
            row.AddButton("Hide", manager.Hide);
            row.AddButton("Destroy", manager.Destroy);
        }
        // The cast relies on AddSubFactory giving a part whose content is a FoldoutElement; with
        // other content the click would throw.
        row.AddButton("List anew", () => ((FoldoutElement)part.Content).Refresh());
        // The loop walks a copy, so a change to the manager's list can't disturb it. Places that
        // are added later get no box from this pass.
        foreach (var ad in manager.Ads.ToArray())
        {
            var box = part.AddRoundedBox();
            box.AddHeader(ad.Network.UnitId);
            var tries = box.AddRow();
            // Load goes through LevelPlayAd, which sets IsLoading and clears IsFailed before it
            // asks the network. Show and Hide below call the network's ad directly and pass by the
            // manager's own methods.
            tries.AddButton("Load Ad", ad.Load);
            tries.AddButton("Show Ad", () => ad.Network.Show("test"));
            if (areBanners)
                tries.AddButton("Hide Ad", ad.Network.Hide);
            box.AddBoolStatus("Ready", () => ad.IsReady);
            box.AddBoolStatus("Loading", () => ad.IsLoading);
            box.AddBoolStatus("WasLoaded", () => ad.WasLoaded);
            box.AddBoolStatus("Failed", () => ad.IsFailed);
            box.AddBoolStatus("WasShown", () => ad.WasShown);
            // Shows at most four decimals, with a point in every culture: 0.00123 becomes 0.0012,
            // and 0.00004 becomes 0.
            box.AddLabel(() => string.Create(CultureInfo.InvariantCulture, $"Revenue: {ad.Revenue:0.####} USD"));
            Follow(page, ad.Network, box.AddLogFoldout("Logs"));
        }
    }

    private static void Follow(ElementFactory page, NetworkAd ad, LogFoldout log)
    {
        ad.Loaded += OnLoaded;
        ad.LoadFailed += OnLoadFailed;
        ad.Displayed += OnDisplayed;
        ad.DisplayFailed += OnDisplayFailed;
        ad.Clicked += OnClicked;
        ad.Closed += OnClosed;
        // The place belongs to the manager and can outlive the page. Without this its events would
        // keep the log in memory and go on writing to it. The handlers are named functions because
        // a second, equal lambda would not remove the first.
        page.Destroyed += () =>
        {
            ad.Loaded -= OnLoaded;
            ad.LoadFailed -= OnLoadFailed;
            ad.Displayed -= OnDisplayed;
            ad.DisplayFailed -= OnDisplayFailed;
            ad.Clicked -= OnClicked;
            ad.Closed -= OnClosed;
        };

        void OnLoaded(AdInfo info) => log.LogIncoming("OnAdLoaded");
        void OnLoadFailed(AdError error) => log.LogIncoming($"OnAdLoadFailed: {error.Message}");
        void OnDisplayed(AdInfo info) => log.LogIncoming("OnAdDisplayed");
        void OnDisplayFailed(AdError error) => log.LogIncoming($"OnAdDisplayFailed: {error.Message}");
        void OnClicked(AdInfo info) => log.LogIncoming("OnAdClicked");
        void OnClosed(AdInfo info) => log.LogIncoming("OnAdClosed");
    }
}

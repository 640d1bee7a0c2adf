/*
 * Builds a debug page for advertisements, with buttons that call them and logs of what comes back.
 * FillContent makes a section for each kind through AddUnit or AddBanner; both use Follow to log
 * the controller's events and AddProviders to list its providers. AddUnit also calls
 * FollowResults, as results have a type for each kind. The outer factory lends its Destroyed event
 * to Follow and FollowResults, which detach their handlers there, since those refer to parts of
 * the page.
 */
using Orlith.Advertisements.LevelPlay;
using Orlith.TesterGUI;

namespace Orlith.Advertisements;

/// <summary>Drives each kind of advertisement, and each of its providers alone.</summary>
public sealed class AdvertisementsFoldout : ITesterGUIFoldout
{
    private const string Placement = "default";
    /// <summary>
    /// A separate name, so that calls made straight to a provider can be told from those through
    /// the controller.
    /// </summary>
    private const string OwnPlacement = "testergui";
    private const float Unneeded = .8f;

    public string Name => "Advertisements Tester";

    public void FillContent(ElementFactory factory)
    {
        if (Core.GetService<IAdvertisementsService>() is not { } service)
        {
            factory.AddLabel("No advertisements service.");
            return;
        }
        factory.AddToggle(
            "Dummy providers, from the next Core Reinit on",
            Core.Config.GetConfigNode<AdvertisementsConfigNode>().UseDummyProvidersOnDevice,
            UseDummies
        );
        factory.AddLabel("Available ad units:");
        AddUnit<IInterstitialAdResult>(factory, service);
        AddUnit<IRewardedAdResult>(factory, service);
        AddUnit<IAppOpenAdResult>(factory, service);
        AddUnit<IMoreGamesAdResult>(factory, service);
        AddBanner(factory, service);
    }

    /// <summary>Uses the dummies in place of all other providers, until the game ends.</summary>
    private static void UseDummies(bool isWanted)
    {
        // Switching off names the LevelPlay source. The flag and the source change in the same
        // update.
        var source = isWanted ? typeof(DummyMediationProviderSource) : typeof(LevelPlayMediationProviderSource);
        // With two dollar signs, single braces are plain JSON and only double ones insert a value.
        var changes = $$"""
            {
              "AdvertisementsConfigNode": {
                "useDummyProvidersOnDevice": {{(isWanted ? "true" : "false")}},
                "mediationProviderSource": "{{source.FullName}}"
              }
            }
            """;
        Core.Config.Update(Json.GetPropertyTreeFromJson(changes));
    }

    private static void AddUnit<T>(ElementFactory factory, IAdvertisementsService service)
        where T : class, IAdResult
    {
        // Leaves the section out if the controller is null or of another class.
        if (service.GetAdUnitController<T>() is not AdUnitController<T> controller)
            return;

        var part = factory.AddSubFactory(typeof(T).GetAdUnitName());
        var row = part.AddRow();
        var settings = Core.Config.GetConfigNode<AdvertisementsConfigNode>().GetConfigForAdUnit(typeof(T));
        part.AddLabel($"Auto prepare: {(settings.AutoPrepare ? "Enabled" : "Disabled")}");
        var log = part.AddLogFoldout("Logs");
        row.AddButton("Show()", Show);
        // With this setting the unit does so by itself.
        row.AddButton("Prepare()", Prepare).Opacity = settings.AutoPrepare ? Unneeded : 1;
        Follow(factory, part, controller, log);
        FollowResults(factory, controller, log);
        AddProviders(part, controller);

        void Show()
        {
            // Logged before the call, so that an answer given during the call comes after it in
            // the log.
            log.LogSent($"Show(\"{Placement}\")");
            // This callback reports the result of this button's show; FollowResults logs the
            // Finished event as well.
            controller.Show(result => log.LogIncoming($"{result}"), Placement);
        }

        void Prepare()
        {
            log.LogSent($"Prepare(\"{Placement}\")");
            controller.Prepare(Placement);
        }
    }

    private static void AddBanner(ElementFactory factory, IAdvertisementsService service)
    {
        if (service.GetBannerController() is not BannerController controller)
            return;
        var part = factory.AddSubFactory("Banner");
        var row = part.AddRow();
        var log = part.AddLogFoldout("Logs");
        Add($"Show(\"{Placement}\")", () => controller.Show(Placement));
        Add("Hide()", controller.Hide);
        Add("Destroy()", controller.Destroy);
        Follow(factory, part, controller, log);
        AddProviders(part, controller);

        // One text serves as the button's label and as the log entry.
        void Add(string name, Action call) =>
            row.AddButton(
                name,
                () =>
                {
                    log.LogSent(name);
                    call();
                }
            );
    }

    /// <summary>Also reports the advertisements that the game shows by itself.</summary>
    private static void Follow(
        ElementFactory factory,
        ElementFactory part,
        IAdUnitControllerBase controller,
        LogFoldout log
    )
    {
        var heading = part.Foldout!;
        // Read before Entitle first changes the heading, or the word would pile up as "Banner
        // Ready Ready".
        var name = heading.Text;
        Entitle(controller.IsReady);
        controller.StateChanged += OnStateChanged;
        controller.AvailabilityChanged += Entitle;
        // Destroyed belongs to the page's factory. The same local functions are added and removed,
        // so the removal finds them; two separate lambdas wouldn't match.
        factory.Destroyed += () =>
        {
            controller.StateChanged -= OnStateChanged;
            controller.AvailabilityChanged -= Entitle;
        };

        void Entitle(bool isReady) => heading.Text = isReady ? $"{name} Ready" : name;

        void OnStateChanged(AdState state) => log.LogIncoming($"{state} event");
    }

    private static void FollowResults<T>(ElementFactory factory, AdUnitController<T> controller, LogFoldout log)
        where T : class, IAdResult
    {
        controller.Finished += OnFinished;
        factory.Destroyed += () => controller.Finished -= OnFinished;

        void OnFinished(T result) => log.LogIncoming($"Finished event: {result}");
    }

    private static void AddProviders<T>(ElementFactory factory, AdUnitControllerBase<T> controller)
        where T : class, IAdResult
    {
        factory.AddBoolStatus("Ready", () => controller.IsReady);
        factory.AddLabel(() => $"Active provider: {controller.CurrentProvider?.GetType().Name ?? "none"}");
        // The list is read once while the page is built, but the status texts are functions, which
        // read the provider again at each call.
        foreach (var provider in controller.Providers)
        {
            var box = factory.AddRoundedBox();
            box.AddBoolStatus(provider.GetType().Name, () => provider.IsReady);
            var row = box.AddRow();
            // These two buttons go past the controller to this provider, even if it isn't the
            // active one.
            row.AddButton("Prepare", () => provider.Prepare(OwnPlacement));
            row.AddButton("Show", () => provider.Show(OwnPlacement));
            box.AddLabel(() => $"Status: {provider.State}").Color = UIStyles.DimColor;
        }
    }
}

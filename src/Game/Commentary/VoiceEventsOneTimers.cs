/*
 * Turns raised moments of VoiceEvents into remarks for first and second times. OnStart adds
 * listeners to the Action of the items it watches; Count pairs such an item with a saved counter,
 * whose value picks what to begin. The chosen item waits in this class's own VoiceAttempts, which
 * OnFrame advances, until its Action is raised for listeners such as VoiceSoundsFirstTimers. The
 * public methods begin their item without looking at a counter, so calling them at the right time
 * is up to their callers.
 */
using Torvik.States;

namespace Torvik.Commentary;

/// <summary>
/// Remarks for the first time that something happens. Only moments that were worth a remark count. If the first time
/// passes without one, it is over for good. Some are only for new players, before the smithy is built.
/// </summary>
public sealed class VoiceEventsOneTimers : MonoSingleton<VoiceEventsOneTimers>
{
    /// <summary>
    /// A counted remark goes through two lists, so the delays add up: with a Delay of 1 on the
    /// VoiceEvents item and 2 on the item here, it is due about 3 seconds after the moment.
    /// </summary>
    private readonly VoiceAttempts _attempts = new();
    private readonly IDataProperty<int> _hubEnters = Counter("VE_HubEnters");
    private readonly IDataProperty<int> _caveEnters = Counter("VE_CaveEnters");
    private readonly IDataProperty<int> _shopEnters = Counter("VE_ShopEnters");
    private readonly IDataProperty<int> _shopSells = Counter("VE_ShopSells");
    private readonly IDataProperty<int> _blacksmithEnters = Counter("VE_BlacksmithEnters");
    private readonly IDataProperty<int> _pickaxeUpgrades = Counter("VE_PickaxeUpgrades");
    private readonly IDataProperty<int> _weaponUpgrades = Counter("VE_WeaponUpgrades");
    private readonly IDataProperty<int> _bridgesMet = Counter("VE_BridgesMet");
    private readonly IDataProperty<int> _bridgesBuild = Counter("VE_BridgesBuild");
    private readonly IDataProperty<int> _boostCollected = Counter("VE_BoostColected");
    private readonly IDataProperty<int> _waypointsMet = Counter("VE_WaypointsMet");
    private readonly IDataProperty<int> _currencyCollectablesPickedMet = Counter("VE_Collectables_Picked_Met");
    private readonly IDataProperty<int> _miningsAreaCleared = Counter("VE_Minings_Area_Cleared");

    public required VoiceEvents Events { get; init; }

    /// <summary>
    /// No counter stands behind this item: it can be raised again each time this component starts
    /// once Beginning.IsOver.
    /// </summary>
    public VoiceEventsItem OnGameStart { get; init; } = new();
    public VoiceEventsItem OnWaitAfrontOfHub { get; init; } = new();
    public VoiceEventsItem OnFirstEnterHub { get; init; } = new();
    public VoiceEventsItem OnFirstEnterCave { get; init; } = new();
    public VoiceEventsItem OnFirstStartMining { get; init; } = new();
    public VoiceEventsItem OnSeeCage { get; init; } = new();
    public VoiceEventsItem OnGoblinInPortal { get; init; } = new();
    public VoiceEventsItem OnBuildShop { get; init; } = new();
    public VoiceEventsItem OnFirstEnterShop { get; init; } = new();
    public VoiceEventsItem OnFirstSellShop { get; init; } = new();
    public VoiceEventsItem OnBuildBlacksmith { get; init; } = new();
    public VoiceEventsItem OnFirstEnterBlacksmith { get; init; } = new();
    public VoiceEventsItem OnFirstUpgradePickaxe { get; init; } = new();
    public VoiceEventsItem OnFirstUpgradeWeapon { get; init; } = new();
    public VoiceEventsItem OnFirstBridgeBuilt { get; init; } = new();
    public VoiceEventsItem OnFirstBridgeMet { get; init; } = new();
    public VoiceEventsItem OnFirstBoostCollected { get; init; } = new();
    public VoiceEventsItem OnSecondEnterHub { get; init; } = new();
    public VoiceEventsItem OnSecondEnterCave { get; init; } = new();
    public VoiceEventsItem OnFirstGemShow { get; init; } = new();
    public VoiceEventsItem OnFirstGemCollect { get; init; } = new();
    public VoiceEventsItem OnFirstCurrencyCollectablesPicked { get; init; } = new();
    public VoiceEventsItem OnFirstCurrencyCollectablesShowed { get; init; } = new();
    public VoiceEventsItem OnFirstWaypointMet { get; init; } = new();
    public VoiceEventsItem OnSecondWaypointMet { get; init; } = new();

    public void GameStart() => TryAfterTutorial(OnGameStart);

    /// <summary>Called when a newcomer stands still.</summary>
    public void WaitAfrontOfHub() => _attempts.Begin(OnWaitAfrontOfHub);

    public void SeeCage() => TryInTutorial(OnSeeCage);

    public void BuildShop() => _attempts.Begin(OnBuildShop);

    public void GoblinWentToPortal() => _attempts.Begin(OnGoblinInPortal);

    public void BuildBlacksmith() => _attempts.Begin(OnBuildBlacksmith);

    public void FirstEnterCave() => TryInTutorial(OnFirstEnterCave);

    public void SecondEnterHub() => _attempts.Begin(OnSecondEnterHub);

    public void SecondEnterCave() => _attempts.Begin(OnSecondEnterCave);

    public void FirstGemShow() => TryInTutorial(OnFirstGemShow);

    public void FirstGemCollect() => TryInTutorial(OnFirstGemCollect);

    public void SecondWaypointMet() => _attempts.Begin(OnSecondWaypointMet);

    public void FirstEnterBlacksmith() => _attempts.Begin(OnFirstEnterBlacksmith);

    public void FirstUpgradePickaxe() => _attempts.Begin(OnFirstUpgradePickaxe);

    public void FirstUpgradeWeapon() => _attempts.Begin(OnFirstUpgradeWeapon);

    public void ShowedFirstCurrencyCollectable() => _attempts.Begin(OnFirstCurrencyCollectablesShowed);

    public void PickedFirstCurrencyCollectable() => _attempts.Begin(OnFirstCurrencyCollectablesPicked);

    public void FirstWaypointMet() => _attempts.Begin(OnFirstWaypointMet);

    public void FirstBoostCollected() => _attempts.Begin(OnFirstBoostCollected);

    protected override void OnStart()
    {
        // Listening to Action means that a moment counts only after its Delay and its roll of
        // Chance. A first visit after the beginning still uses up the count, though TryInTutorial
        // then makes no remark.
        Count(Events.OnShopEnter, _shopEnters, () => TryInTutorial(OnFirstEnterShop));
        Count(Events.OnShopSell, _shopSells, () => TryInTutorial(OnFirstSellShop));
        Count(Events.OnBlacksmithEnter, _blacksmithEnters, FirstEnterBlacksmith);
        Count(Events.OnBlacksmithUpgradePickaxe, _pickaxeUpgrades, FirstUpgradePickaxe);
        Count(Events.OnBlacksmithUpgradeWeapon, _weaponUpgrades, FirstUpgradeWeapon);
        // Only counted, since no action is passed; FirstEnterCave and SecondEnterCave aren't
        // called from here.
        Count(Events.OnCaveEnter, _caveEnters);
        // EnterHub begins nothing until Beginning.IsOver, so entries before that don't raise the
        // count, and the first remark is left for the time after.
        Count(Events.OnHubEnter, _hubEnters, () => TryAfterTutorial(OnFirstEnterHub), SecondEnterHub);
        // Not counted: while the beginning lasts, each raised mining start begins the item again
        // if its CanInvoke allows it.
        Events.OnMiningStart.Action.Add(() => TryInTutorial(OnFirstStartMining));
        // The first cleared area is what counts here as the first collectable shown.
        Count(Events.OnMiningAreaCleared, _miningsAreaCleared, ShowedFirstCurrencyCollectable);
        Count(Events.OnPickedCurrencyCollectable, _currencyCollectablesPickedMet, PickedFirstCurrencyCollectable);
        Count(Events.OnWaypointMet, _waypointsMet, FirstWaypointMet, SecondWaypointMet);
        Count(Events.OnBoostCollected, _boostCollected, FirstBoostCollected);
        Count(Events.OnBridgeBuild, _bridgesBuild, () => _attempts.Begin(OnFirstBridgeBuilt));
        Count(Events.OnBridgeMet, _bridgesMet, () => _attempts.Begin(OnFirstBridgeMet));

        // There is a remark for players who come back, too.
        GameStart();
    }

    protected override void OnFrame() => _attempts.Advance();

    /// <summary>
    /// Drops what still waits. A counter rises before its remark is due, so a counted first remark
    /// that is dropped here doesn't come back.
    /// </summary>
    protected override void OnDisable() => _attempts.End();

    /// <summary>
    /// Starts at 0 for a key without saved data. The keys must keep their spelling,
    /// VE_BoostColected too, or players would lose their counts and hear first remarks again.
    /// </summary>
    private static IDataProperty<int> Counter(string key) => DataSaveManager.Instance.GetProperty(key, 0);

    private static void Count(
        VoiceEventsItem moment,
        IDataProperty<int> counter,
        Action? first = null,
        Action? second = null
    ) =>
        moment.Action.Add(() =>
        {
            // 0 picks first, 1 picks second, and from 2 on nothing is picked. A null action is
            // skipped, but the time still counts.
            if (counter.Value < 2)
                (counter.Value == 0 ? first : second)?.Invoke();
            counter.Value++;
        });

    /// <summary>
    /// Asks only when the item is begun, so a remark already waiting is still tried if the
    /// beginning ends during its Delay.
    /// </summary>
    private void TryInTutorial(VoiceEventsItem item)
    {
        if (!Beginning.IsOver)
            _attempts.Begin(item);
    }

    private void TryAfterTutorial(VoiceEventsItem item)
    {
        if (Beginning.IsOver)
            _attempts.Begin(item);
    }
}

/*
 * Gives testers one static method per cheat, which DebugWindow finds by its attribute and calls
 * through reflection. The window picks the row by the first parameter: none gives a button, a bool
 * a toggle, a range in the attribute a slider, and anything else a number field. Choices from one
 * row are kept on the singleton for a later one, so SelectCave comes before SpawnCave or
 * SpawnCaveAndTeleport, and SelectEast before GoTo. PlayerStatsInfo is no cheat: DebugInfos calls
 * it and shows the text that it returns.
 */
using Torvik.Caves;
using Torvik.Enemies;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Levels;
using Torvik.Relics;
using Torvik.Shop;
using Torvik.Shop.Purchases;
using Torvik.Town;
using Torvik.Turbo;
using Torvik.Ui;
using Velmora.DevMode;

namespace Torvik.DevTools;

/// <summary>The cheats of the debug window, in the order of its rows.</summary>
public sealed class AdminOptions : MonoSingleton<AdminOptions>
{
    public const string GalleryScene = "Screen Gallery";
    public const string TestGroundScene = "Test Ground";
    public const string FootageScene = "Footage Sandbox";

    private const float KillDistance = 40;
    private const float HighestFloor = 16;
    private const float SlowestGame = .05f;
    private const float FastestGame = 8;

    /// <summary>The player's own level.</summary>
    public required LevelNode LevelNode { get; init; }

    /// <summary>
    /// The order matters: a cave's number is its index plus 1, and the unlock ranges as well as
    /// SelectCave count on that.
    /// </summary>
    public required IReadOnlyList<CaveLoadSettings> Caves { get; init; }

    public required NonConsumableProduct PlayPassProduct { get; init; }

    public required SpecialOfferIAP OneTimeOffer { get; init; }

    public required SpecialOfferIAP NoAdsOffer { get; init; }

    /// <summary>The cave to which the player is sent, counted from 0.</summary>
    [Runtime]
    public int SelectedCave { get; private set; } = 1;

    /// <summary>The place in the cave, as on its plan.</summary>
    [Runtime]
    public float SelectedEast { get; private set; }

    /// <summary>
    /// Rows are static and have no instance of their own, so the singleton has to exist before a
    /// row that reads it is used.
    /// </summary>
    private static AdminOptions Options => Instance!;

    private static PlayerFacade Player => PlayerFacade.Instance!;

    /// <summary>
    /// The query is lazy and runs anew at each use, so a part that has just been marked as found is
    /// no longer in it the next time.
    /// </summary>
    private static IEnumerable<RelicPartTemplate> MissingRelicParts =>
        Assets
            .All<FullRelicTemplate>()
            .SelectMany(static relic => relic.FullTrophy)
            .Where(static part => !part.IsFound);

    [DebugWindowProperty("Add 10k Gold")]
    public static void AddGold() => Player.Coins.Add(10_000);

    [DebugWindowProperty("Add 100 Gems")]
    public static void AddGems() => Player.Gems.Add(100);

    [DebugWindowProperty("Add 50 Tickets")]
    public static void AddTickets() => Player.TicketCurrency.Add(50);

    [DebugWindowProperty("Add 10 Health Potions")]
    public static void AddHealthPotions() => Player.AddPotionsToPlayer(10);

    /// <summary>
    /// Takes the first locked cave in list order: with caves 1, 2 and 4 open, it unlocks 3. Once
    /// none is locked, it does nothing.
    /// </summary>
    [DebugWindowProperty("Unlock Next Cave")]
    public static void UnlockNextCave() => Options.Caves.FirstOrDefault(static cave => !cave.IsUnlocked)?.Unlock();

    [DebugWindowProperty("Unlock 1-6 Caves")]
    public static void Unlock1To6Caves() => UnlockCaves(..6);

    /// <summary>
    /// The range counts from 0 and leaves out its end, so 6..12 means the indices 6 to 11, which
    /// are caves 7 to 12.
    /// </summary>
    [DebugWindowProperty("Unlock 7-12 Caves")]
    public static void Unlock7To12Caves() => UnlockCaves(6..12);

    [DebugWindowProperty("Unlock 13-18 Caves")]
    public static void Unlock13To18Caves() => UnlockCaves(12..18);

    [DebugWindowProperty("Unlock Hard Mode")]
    public static void UnlockAllCaves() => UnlockCaves(..Options.Caves.Count);

    /// <summary>Opens everything that comes once the smithy is built.</summary>
    [DebugWindowProperty("Unlock Quests and Inventory")]
    public static void UnlockQuests() => Blacksmith.Instance?.BuyBlacksmith();

    /// <summary>
    /// Testers count from 1 and the list from 0, so 3 is stored as 2. Any number is taken here;
    /// Enter refuses one that has no cave, such as 0, which is stored as -1.
    /// </summary>
    [DebugWindowProperty("Boss cave nr")]
    public static void SelectCave(int number) => Options.SelectedCave = number - 1;

    [DebugWindowProperty("Go to cave")]
    public static void SpawnCave() => Options.Enter(isBossWanted: false);

    /// <summary>
    /// CaveJump loads the cave as for SpawnCave, then goes on to the combat zone whose spawners
    /// hold the enemy with the most health, clearing that zone first if it was completed.
    /// </summary>
    [DebugWindowProperty("Go to bosses combat zone")]
    public static void SpawnCaveAndTeleport() => Options.Enter(isBossWanted: true);

    [DebugWindowProperty("In cave: x")]
    public static void SelectEast(float x) => Options.SelectedEast = x;

    /// <summary>
    /// Takes x from SelectEast, so that row has to be filled in first; both are offsets from the
    /// cave's load point, not world coordinates.
    /// </summary>
    [DebugWindowProperty("Go there: z")]
    public static void GoTo(float z)
    {
        if (CaveLoadPoint.Instance is not { } cave)
            return;

        // The search starts above, so that nobody ends up below a bridge or a terrace.
        for (var height = HighestFloor; height >= 0; height -= 2)
            if (
                Game.Current.Navigation.Sample(
                    cave.Transform.Position + new Vector3(Options.SelectedEast, height, z),
                    3,
                    out var ground
                )
            )
            {
                // The first hit ends the search, which tries the nine heights 16, 14 and so on
                // down to 0. If none has ground, the player stays where he is.
                Player.Warp(ground);
                return;
            }
    }

    [DebugWindowProperty("Restore Combat Zones")]
    public static void RestoreCombatZones() =>
        Game.Current.Scenes.FindAll<CombatZone>().ForEach(static zone => zone.ClearData());

    [DebugWindowProperty("Kill enemies near")]
    public static void KillEnemies()
    {
        foreach (var enemy in Game.Current.Scenes.FindAll<Enemy>())
            if (Vector3.Distance(enemy.Transform.Position, Player.Transform.Position) < KillDistance)
                enemy.Health.Kill();
    }

    [DebugWindowProperty("Heal")]
    public static void Heal() => Player.Health.HealFully();

    [DebugWindowProperty("Wound")]
    public static void Wound() => Player.Health.SetPercent(.25f);

    /// <summary>
    /// The default fills the toggle when the row is made, before DebugWindow listens to it, so
    /// opening the window calls nothing. The same goes for the other defaults here.
    /// </summary>
    [DebugWindowProperty("Make player Immortal")]
    public static void MakePlayerImmortal(bool isImmortal = false) => Player.Hittable.SetInvincibility(isImmortal);

    /// <summary>
    /// DebugWindow makes a slider only when To is above From; without the two ends this float would
    /// get a number field.
    /// </summary>
    [DebugWindowProperty("Game Speed", From = SlowestGame, To = FastestGame)]
    public static void SetGameSpeed(float speed = 1) => Time.Scale = speed;

    /// <summary>Acts as if the next missing part of a relic had been found.</summary>
    [DebugWindowProperty("Unlock Museum")]
    public static void UnlockRelicPart() => MissingRelicParts.FirstOrDefault()?.SetIsFound(true);

    [DebugWindowProperty("Unlock all relics")]
    public static void UnlockAllRelic() => MissingRelicParts.ToList().ForEach(static part => part.SetIsFound(true));

    [DebugWindowProperty("Unlock Items (+10 each)")]
    public static void UnlockAllItems10() => AddCards(10);

    [DebugWindowProperty("Unlock Items (+1 each)")]
    public static void UnlockAllItems() => AddCards(1);

    [DebugWindowProperty("Turbo Mode Is Known")]
    public static void ToggleTurboLock(bool isUnlocked = false) => Player.Turbo.ToggleLock(isUnlocked);

    [DebugWindowProperty("Turbo Mode Add Energy")]
    public static void AddTurboDurability()
    {
        Player.Turbo.Unlock();
        Player.Turbo.AddEnergy(Player.Transform.Position);
    }

    [DebugWindowProperty("Add Bonus Level Currency")]
    public static void AddBonusKey() => Player.DragonEggs.Add(1);

    [DebugWindowProperty("Mining Range")]
    public static void SetMiningRange(int range = 5) => Player.Attack.SetMiningRange(range);

    [DebugWindowProperty("Upgrade Pickaxe")]
    public static void UpgradePickaxe() => Player.PickaxeUpgrade.BuyLevelForFree();

    [DebugWindowProperty("Upgrade Pickaxe +5")]
    public static void UpgradePickaxe5() => Player.PickaxeUpgrade.FreeAdd(5);

    [DebugWindowProperty("Pickaxe Level")]
    public static void SetPickaxeLevel(int level = 1) => Player.PickaxeUpgrade.SetLevel(level);

    [DebugWindowProperty("Upgrade Weapon")]
    public static void UpgradeWeapon() => Player.WeaponUpgrade.BuyLevelForFree();

    [DebugWindowProperty("Upgrade Weapon +5")]
    public static void UpgradeWeapon5() => Player.WeaponUpgrade.FreeAdd(5);

    [DebugWindowProperty("Weapon Level")]
    public static void SetWeaponLevel(int level = 1) => Player.WeaponUpgrade.SetLevel(level);

    [DebugWindowProperty("Backpack Level")]
    public static void SetBackpackLevel(int level = 1) => Player.BackpackUpgrade.SetLevel(level);

    /// <summary>
    /// The node holds the level counted from 0, so level 1 is stored as 0 and level 10 as 9.
    /// </summary>
    [DebugWindowProperty("Player Level")]
    public static void SetPlayerLevel(int level = 1) => Options.LevelNode.Value = level - 1;

    [DebugWindowProperty("Reset all upgrades")]
    public static void ResetPlayerStats()
    {
        var inventory = Player.Inventory.Controller;
        foreach (var slot in inventory.Slots)
        {
            // The worn item has to lose its levels before the default one replaces it, since
            // slot.Item may be another item afterwards. An empty slot has nothing to reset and
            // just gets its default.
            slot.Item?.Upgrades.RemoveLevel(999);
            inventory.EquipItem(slot.DefaultItem);
        }
        Player.Movement.ResetAdditionalMoveSpeedPercent();
        Player.WeaponUpgrade.SetLevel(1);
        Player.PickaxeUpgrade.SetLevel(1);
        Player.Health.HealFully();
        Player.Hittable.SetInvincibility(false);
    }

    /// <summary>Buys the season's pass, or gives it back if it was bought.</summary>
    [DebugWindowProperty("Toggle Play Pass")]
    public static void UnlockPlayPass(bool _ = false)
    {
        // What was bought decides, not the toggle's value; the unused parameter only makes
        // DebugWindow choose a toggle and not a button.
        if (Options.PlayPassProduct.IsBought)
            PurchasingController.Instance.GiveBack(Options.PlayPassProduct);
        else
            BuyPlayPass();
    }

    [DebugWindowProperty("Play Pass Purchase")]
    public static void BuyPlayPass() => Options.PlayPassProduct.Buy();

    [DebugWindowProperty("Show One Time Offer")]
    public static void ShowOneTimeOffer() => ShowOffer(Options.OneTimeOffer);

    [DebugWindowProperty("Show No Ads Offer")]
    public static void ShowNoAdsOffer() => ShowOffer(Options.NoAdsOffer);

    [DebugWindowProperty("Set Pickup Limiter")]
    public static void SetPickupLimiter(int limit = 150) => Player.SetPickupLimiter(limit);

    [DebugWindowProperty("Set Pickup Cooldown")]
    public static void SetPickupCooldown(int cooldown = 10) => Player.SetPickupCooldown(cooldown);

    /// <summary>Opens a scene with all controls of which screens are made.</summary>
    [DebugWindowProperty("Show all Controls")]
    public static void ShowControls() => LoadSceneButton.Load(GalleryScene);

    /// <summary>Opens a scene with all enemies, one kind at a time.</summary>
    [DebugWindowProperty("Go to Test Ground")]
    public static void GoToTestGround() => LoadSceneButton.Load(TestGroundScene);

    [DebugWindowProperty("Go to Footage Sandbox")]
    public static void GoToFootageSandbox() => LoadSceneButton.Load(FootageScene);

    [DebugWindowProperty("Share logs")]
    public static void ShareLogs()
    {
        if (!Sharing.ShareFile(LogFile.UsualPath))
            InfoMessage.Show(LogFile.UsualPath);
    }

    /// <summary>Lets each line of the log say where it came from, not only warnings.</summary>
    [DebugWindowProperty("Trace log")]
    public static void TraceLog(bool isOn = false) => GameLog.Current.TracesMessages = isOn;

    /// <summary>
    /// Acts as if the machine had run out of memory: behind the next cover, everything is unloaded that isn't used.
    /// </summary>
    [DebugWindowProperty("Low Memory")]
    public static void WarnOfMemory() => Game.Current.WarnOfMemory();

    [DebugWindowProperty("Clear Data and Quit")]
    public static void ClearDataAndQuit() => DataSaveManager.Instance.ClearAllDataAndQuit().Forget();

    /// <summary>
    /// DebugInfos calls this through reflection without arguments, so it has to stay static and
    /// free of parameters. A slot without stats leaves its damage blank, as a null is written as
    /// nothing.
    /// </summary>
    [DebugWindowInfo("Player Stats")]
    public static string PlayerStatsInfo() =>
        $"""

            Weapon Upgrade Level : {Player.WeaponUpgrade.Level}
            Weapon Upgrade DMG : {Player.WeaponUpgrade.Value}
            Weapon DMG : {Player.Inventory.WeaponSlot.Stats?.AttackDamage}
            Total DMG : {Player.Attack.Combat.TotalDamage}

            Pickaxe Upgrade Level : {Player.PickaxeUpgrade.Level}
            Pickaxe Upgrade DMG : {Player.PickaxeUpgrade.Value}
            Pickaxe DMG : {Player.Inventory.PickaxeSlot.Stats?.AttackDamage}
            Total DMG : {Player.Attack.Mining.TotalDamage}
            """;

    /// <summary>
    /// Take cuts a range off at the end of the list and doesn't throw: with 8 caves, 6..12 unlocks
    /// just 7 and 8. Caves that are already open get the call again.
    /// </summary>
    private static void UnlockCaves(Range range)
    {
        foreach (var cave in Options.Caves.Take(range))
            cave.Unlock();
    }

    private static void AddCards(int count)
    {
        foreach (var item in InventoryItemsCollection.Instance.List)
            item.Upgrades.AddCard(count);
    }

    private static void ShowOffer(SpecialOfferIAP offer)
    {
        // The open window holds the game at a time scale of 0, so it is hidden before the offer
        // comes up.
        DebugWindow.Instance?.Hide();
        offer.TimeToOfferEnd.Use();
        offer.Open();
    }

    /// <summary>
    /// Both checks come before anything is changed. If one fails, a warning is logged and the
    /// window stays open, so that another cave can be chosen.
    /// </summary>
    private void Enter(bool isBossWanted)
    {
        if (SelectedCave < 0 || SelectedCave >= Caves.Count)
        {
            GameLog.Current.Warning($"There is no cave {SelectedCave + 1}");
            return;
        }
        if (CaveLoadPoint.Instance is null)
        {
            GameLog.Current.Warning("No cave can be entered from a match");
            return;
        }
        CaveJump.To(Caves[SelectedCave], isBossWanted);
        // The jump goes on over later frames; hiding the window ends the standstill that it asked
        // for.
        DebugWindow.Instance?.Hide();
    }
}

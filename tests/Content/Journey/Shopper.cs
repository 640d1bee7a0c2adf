using Torvik.Content.Economy;
using Torvik.Content.Skills;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Luck;
using Torvik.Machines;
using Torvik.Relics;
using Torvik.Skills;
using Torvik.StandingStill;
using Torvik.Town;
using Torvik.Town.Buildings;
using Torvik.Town.Healing;
using Torvik.Ui;

namespace Torvik.Content.Journey.Tests;

/// <summary>
/// What a player does with ore, coins and gems: he pays all that he can at a counter, then looks wherever else a price
/// can be.
/// </summary>
internal sealed class Shopper(Game game, Temper temper, Walker walker, Customer customer)
{
    private const float ThinkingSeconds = 1;
    private const int CupsWanted = 3;

    /// <summary>The longest distance between two things there.</summary>
    private const float Town = 120;

    /// <summary>The distance at which a player sees chests.</summary>
    private const float Sight = 16;

    private readonly Wardrobe _wardrobe = new(game);
    private readonly Earnings _earnings = new(game);
    private readonly List<UiTrigger> _counters = [];
    private List<BuildingFund> _funds = [];
    private BuyHealPotionSection? _tea;
    private Bridge? _bridge;
    private double _nextLook;

    private static PlayerFacade Player => PlayerFacade.Instance!;

    /// <summary>True if the player spends on gear and skills.</summary>
    public bool Improves { get; set; } = temper.Improves;

    /// <summary>
    /// The level of the weapon with which the player wants to fight. Until he has it, the town has to wait.
    /// </summary>
    public int WeaponWanted { get; set; }

    /// <summary>
    /// The coins that the player keeps for a better weapon after a defeat, and for a bridge at which he has stood.
    /// </summary>
    private int Savings =>
        (Upgrades.Weapon.Level < WeaponWanted ? Upgrades.Weapon.Price : 0)
        + (_bridge is { IsBuilt: false } gap ? gap.Cost : 0);

    /// <summary>
    /// The board takes all coins of the player. One who saves, or will have a better tool sooner than the building,
    /// comes when he can pay all.
    /// </summary>
    private bool IsPaying(UiTrigger counter) =>
        FundOf(counter) is { Missing: > 0 and var missing }
        && Currencies.Coins.Value is > 0 and var coins
        && (
            coins >= missing + Savings
            || Savings == 0 && missing < Math.Min(Upgrades.Pickaxe.Price, Upgrades.Weapon.Price)
        );

    /// <summary>Does one thing where it stands, or closes the shop.</summary>
    /// <returns>False when the player may go.</returns>
    public bool Trade(UiTrigger counter)
    {
        game.RunFor(ThinkingSeconds);
        if (DoSomething(counter))
            return true;

        if (counter.State is { IsActive: true })
        {
            InputState.Current.Press(Key.Escape);
            game.RunFor(.1f);
            InputState.Current.Release(Key.Escape);
            game.RunFor(.1f);
        }
        return false;
    }

    /// <returns>Where something waits to which no light leads; null when there is nothing.</returns>
    public Vector3? FindErrand(PlayerFacade player)
    {
        if (!Blacksmith.IsBuild || player.IsInTown && (!player.Backpack.IsEmpty || CanSharpen))
            return null;

        if (Time.Now > _nextLook)
        {
            _nextLook = Time.Now + 1;
            _counters.Clear();
            _counters.AddRange(game.Scenes.FindAll<UiTrigger>());
            _funds = game.Scenes.FindAll<BuildingFund>();
            _bridge = game.Scenes.Find<Bridge>();
            if (player.IsInTown)
                Dress();
        }
        if (PlayerUiTriggerInteractor.Instance is { CurrentTrigger: { } ring } here && IsWanted(ring))
        {
            // A player who has closed a window has to leave before it opens again.
            var isShut = here.CurrentState == PlayerUiTriggerInteractor.State.UnSelectedButInTrigger;
            return isShut ? TownLife.Home : player.Transform.Position;
        }
        return _counters
            .Find(counter =>
                IsWanted(counter) && walker.CanReach(counter.Transform.Position, player.IsInTown ? Town : Sight)
            )
            ?.Transform.Position;
    }

    private void Dress()
    {
        customer.Shop();
        if (Improves)
            _earnings.Take();
        _wardrobe.PutOnTheBest();
        if (Improves)
            _wardrobe.Improve();
    }

    private static bool CanSharpen => Upgrades.Pickaxe.CanAfford || Upgrades.Weapon.CanAfford;

    private static PlayerAbilitySkill? NextSkill =>
        Lessons
            .All.Skills.Where(static skill => skill is { IsOpen: true, NextPrice: not null })
            .MinBy(static skill => skill.NextPrice)
            is { NextPrice: { } price } next
        && Currencies.Gems.CanAfford(price)
            ? next
            : null;

    private BuildingFund? FundOf(UiTrigger counter) => _funds.Find(fund => fund.Exists() && fund.Place == counter);

    private static bool Sells(UiTrigger counter, UiAnimState screen) => counter.State?.CompareWith(screen) == true;

    private bool WantsTea =>
        Currencies.Tea.Value < CupsWanted
        && (_tea ??= game.Scenes.Find<BuyHealPotionSection>(inactive: true)) is { } tea
        && Currencies.Gems.CanAfford(tea.BuyForCurrencyButton.Price);

    private bool WantsBackpack =>
        Upgrades.Backpack.CanAfford
        && (!temper.Compares || Upgrades.Backpack.Price <= Math.Min(Upgrades.Pickaxe.Price, Upgrades.Weapon.Price));

    private static bool HasFreshTea => NurseTent.Brew.Value > 0 && Currencies.Tea.Value < CupsWanted;

    private bool IsWanted(UiTrigger counter)
    {
        if (!counter.Exists() || !counter.IsActive)
            return false;
        if (counter.GetInParents<AdsChest>() is { } chest)
            return CanOpen(chest);
        if (!Player.IsInTown)
            return false;
        if (counter.GetInParents<RelicsExhibition>() is not null)
            return true;
        if (Sells(counter, ScreenStates.Healer))
            return Player.Health.Percent < temper.Rest || WantsTea || HasFreshTea;
        if (Sells(counter, ScreenStates.Skills))
            return Improves && Currencies.Tea.Value >= CupsWanted && NextSkill is not null;
        if (Sells(counter, ScreenStates.Shop))
            return WantsBackpack;
        return counter.State is null && IsPaying(counter);
    }

    private static bool CanOpen(AdsChest chest) => chest.Price is not { } price || price.Node.CanAfford(price.Value);

    private bool DoSomething(UiTrigger counter)
    {
        if (counter.GetInParents<AdsChest>() is { } chest)
        {
            ChestPanel.Instance!.Page.Wish(chest.Price is null ? ChestWish.Open : ChestWish.Pay);
            return false;
        }
        if (counter.GetInParents<ShopController>() is { } stall)
            return stall.NormalSell(default) || Blacksmith.IsBuild && WantsBackpack && Upgrades.Backpack.BuyLevel();
        if (Sells(counter, ScreenStates.Blacksmith))
            return BuyCheaperTool();
        if (
            Sells(counter, ScreenStates.Bridge)
            && game.Scenes.Find<BridgeUI>() is { CoinsButton.CanAfford: true } bridge
        )
        {
            bridge.CoinsButton.Need<Button>().Click();
            return true;
        }
        if (Sells(counter, ScreenStates.Skills))
            return NextSkill is { } skill && Player.Skills.Upgrade(skill);
        if (Sells(counter, ScreenStates.Healer) && HasFreshTea)
        {
            game.Scenes.Find<Kettle>(inactive: true)!.TakeButton.Click();
            return true;
        }
        if (Sells(counter, ScreenStates.Healer) && WantsTea)
        {
            _tea!.BuyForCurrencyButton.Need<Button>().Click();
            return true;
        }
        return IsPaying(counter);
    }

    private bool BuyCheaperTool()
    {
        var (pickaxe, weapon) = (Upgrades.Pickaxe, Upgrades.Weapon);
        return pickaxe.Price <= weapon.Price && weapon.Level >= WeaponWanted
            ? pickaxe.BuyLevel() || weapon.BuyLevel()
            : weapon.BuyLevel() || pickaxe.BuyLevel();
    }
}

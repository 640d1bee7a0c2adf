/*
 * Checks the damage, health and speed that tools, worn things, boosts and effects give a player,
 * and when the health bar is shown. Tests place the player through Wardrobe, or through
 * PlaceWithBar if they need the bar, then change something and read the result. Some results must
 * hold at once and others only after game time has run, so the waits are part of what is tested.
 */
using Torvik.Combat;
using Torvik.Content.Items.Tests;
using Torvik.Content.Shop;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Statistics;
using Velmora;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Content.Statistics.Tests;

public sealed class PlayerStatisticsTests
{
    [Fact]
    public void OnlyTheToolInHandCounts()
    {
        using var game = new TestGame();
        var player = Wardrobe.Place(game);
        player.Wear(game, "foreclosure", "last_word");

        player.Inventory.HandSwitch.CurrentToolType = ToolType.Pickaxe;
        // Both things stay worn and only the hand changes. The tool that is put away adds nothing,
        // but 4 against rocks and 10 against enemies remain.
        Assert.Equal((12, 10), Damage());

        player.Inventory.HandSwitch.CurrentToolType = ToolType.Weapon;
        Assert.Equal((4, 70), Damage());

        (int Rocks, int Enemies) Damage() => (player.Attack.Mining.TotalDamage, player.Attack.Combat.TotalDamage);
    }

    [Fact]
    public void ThingsThatArriveAtTheStartKeepTheShareOfHealthAndLaterOnesTheHealth()
    {
        using var game = new TestGame();
        // The saved share has to be written before the player is placed, because his health is
        // already 50 of 100 right after that.
        DataSaveManager.Instance.GetProperty("player_health_percent", 1f).Value = .5f;
        var player = Wardrobe.Place(game);
        Assert.Equal((50, 100), Health());

        player.Wear(game, "boiler_plate");
        // The share of one half is kept: 175 * .5 = 87.5, cut to 87.
        Assert.Equal((87, 175), Health());

        // Lets the start pass, after which a new thing raises only the maximum. Keeping the share
        // would give 108 of 217 instead of 87.
        game.RunFor(4);
        player.Wear(game, "lighthouse");
        Assert.Equal((87, 217), Health());

        (int, int) Health() => (player.Health.CurrentValue, player.Health.MaxValue);
    }

    [Fact]
    public void ABoostGrowsWithTheUpgradeThatItIsAPartOf()
    {
        using var game = new TestGame();
        var player = Wardrobe.Place(game);
        player.EffectsHandler.AddEffect(Boosts.StrongTeaEffect);
        game.RunFor(1);

        // The level rises after the boost was added, so a boost worked out only once would now be
        // too small. With a damage of 80 it has to be 20.
        player.WeaponUpgrade.SetLevel(11);

        var damage = player.StatHandler.Statistics.GetStatistic(StatsNames.Damage)!;
        Assert.Equal(damage.Value / 4, damage.GetModificator(ModificatorCollection.Buff)!.Value);
    }

    [Fact]
    public void WithoutSpeedThePlayerStandsFrozen()
    {
        using var game = new TestGame();
        var player = Wardrobe.Place(game);
        var ice = Assets.Create<BuffInfo>(
            "ice",
            buff => (buff.StatId, buff.Value, buff.Type) = (StatsNames.Speed, -1, BuffInfo.ValueType.Percentage)
        );
        var frost = Assets.Create<EffectInfo>(
            "frost",
            effect => effect.EffectParams = new() { EffectTime = 1, Buffs = [ice] }
        );
        // The key stays down for the whole test, so only the frost can keep the player in place.
        InputState.Current.Press(Key.W);

        player.Health.AddEffect(frost);
        game.RunFor(.9f);
        Assert.False(player.Need<Animator>().Enabled);
        Assert.Equal(0, player.Transform.Position.Z, .05f);

        // The frost lasts 1 s and 1.9 s have now passed, which leaves about .9 s to walk more than
        // 4 units.
        game.RunFor(1);
        Assert.True(player.Need<Animator>().Enabled);
        Assert.True(player.Transform.Position.Z > 4);
    }

    [Fact]
    public void TheHealthBarIsSeenWhereAFightAwaits()
    {
        using var game = new TestGame();
        var bar = PlaceWithBar(game).HealthPresenter.GetBar()!.GameObject.First();
        game.RunFor(3);
        Assert.False(bar.Active);

        // This zone belongs to no object in the game, so the register alone has to switch the bar,
        // and without a step in between.
        var zone = new CombatZone();
        CombatZoneRegister.Register(zone);
        Assert.True(bar.Active);
        CombatZoneRegister.UnRegister(zone);
        Assert.False(bar.Active);

        var camp = game.Add(
            new GameObject("Camp")
            {
                new BoxCollider { Size = new(16, 4, 16), IsTrigger = true },
                new CombatZoneSave { IsSaving = false },
                new CombatZone(),
            }
        );
        // Here the zone is reached through its trigger, which needs some time, whereas completing
        // it must hide the bar at once.
        game.WaitFor(() => bar.Active);
        camp.Need<CombatZone>().Complete();
        Assert.False(bar.Active);
    }

    /// <summary>It is seen in a fight, in town if the player is hurt, elsewhere only if he has little left.</summary>
    [Theory]
    [InlineData(false, false, 26, false)]
    [InlineData(false, false, 25, true)]
    [InlineData(true, false, 99, true)]
    [InlineData(true, false, 100, false)]
    [InlineData(false, true, 100, true)]
    [InlineData(false, true, 0, false)]
    public void TheHealthBarIsSeenWhenItMatters(bool isInTown, bool isInCombat, int health, bool isSeen)
    {
        using var game = new TestGame();
        var player = PlaceWithBar(game);
        game.RunFor(3);

        player.IsInTown = isInTown;
        player.Need<PlayerAttackBehaviour>().ToggleForceCombat(isInCombat);
        // The player starts with 100, so the difference is added: a health of 25 means -75. The
        // cases of 26 and 25 enclose the limit outside town and combat.
        player.Health.Add(health - 100);
        game.RunFor(2);

        Assert.Equal(isSeen, player.HealthPresenter.GetBar()!.GameObject.First().Active);
    }

    /// <summary>In a match, this game hears nothing of another player but his health.</summary>
    [Fact]
    public void TheHealthBarGoesWhenItsOwnerIsWellAgain()
    {
        using var game = new TestGame();
        var player = PlaceWithBar(game);
        player.Health.Add(-80);
        game.RunFor(3);
        var bar = player.HealthPresenter.GetBar()!.GameObject.First();
        Assert.True(bar.Active);

        // Health goes from 20, below the limit of 25, to 70. No combat or town is involved, so the
        // change of health alone must hide the bar.
        player.Health.Add(50);
        game.RunFor(2);

        Assert.False(bar.Active);
    }

    [Fact]
    public void EachHealIsReadAsLongAsTheFirst()
    {
        using var game = new TestGame();
        var player = PlaceWithBar(game);
        player.Health.Add(-80);
        game.RunFor(3);

        player.StatHandler.HealPercent(10);
        game.RunFor(.9f);
        player.StatHandler.HealPercent(10);
        game.RunFor(.9f);

        // By now 1.8 s have passed since the first heal but only .9 s since the second, which must
        // have renewed the time that the text stays.
        Assert.True(player.HealthPresenter.GetBar()!.ValueText.GameObject.IsActive);
    }

    [Fact]
    public void TheHealthBarIsSeenAtTheStallsOfAMatchWhereTheFightGoesOn()
    {
        using var game = new TestGame();
        var player = PlaceWithBar(game);
        game.RunFor(3);
        player.Need<PlayerAttackBehaviour>().ToggleForceCombat(true);

        // The second stall is opened straight from the first and no time runs, so the bar must not
        // vanish even for a moment between screens.
        foreach (var stall in new[] { ScreenStates.MatchTools, ScreenStates.Temps })
        {
            stall.ChangeAndRegister();
            Assert.True(player.HealthPresenter.GetBar()!.GameObject.First().Active);
        }
    }

    private static PlayerFacade PlaceWithBar(TestGame game)
    {
        // The HUD is added before the player, as callers ask for his bar right after he is placed.
        game.Add(GameHud.WorldElements());
        game.Add(GameHud.Hud());
        return Wardrobe.Place(game);
    }
}

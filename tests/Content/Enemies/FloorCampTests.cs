using Torvik.Content.Caves;
using Torvik.Content.Hero;
using Torvik.Enemies;
using Torvik.Enemies.Zones;
using Torvik.Hero;

namespace Torvik.Content.Enemies.Tests;

/// <summary>Every kind fights somewhere: each camp must come to an end, whatever its staff does.</summary>
public sealed class FloorCampTests
{
    [Theory]
    [InlineData("root_cellar")]
    [InlineData("post_gallery")]
    [InlineData("repossession_yard")]
    [InlineData("drains")]
    [InlineData("records")]
    [InlineData("boiler_floor")]
    [InlineData("cold_floor")]
    [InlineData("counting_house")]
    [InlineData("old_crown")]
    [InlineData("cistern")]
    [InlineData("penthouse")]
    public void WhoeverCannotFaintWinsEveryCamp(string cave)
    {
        using var game = new TestGame();
        game.Add(CaveList.All.List.First(settings => settings.Id == cave).Asset());
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        game.RunFor(.5f);
        Fighter.Arm(cave);
        player.Hittable.SetInvincibility(true);

        var camps = game.Game.Scenes.FindAll<CombatZone>().FindAll(static zone => zone.Name.Contains("_camp_"));
        Assert.NotEmpty(camps);
        foreach (var camp in camps)
        {
            var fighter = new Fighter(game.Game, camp);
            fighter.Go(default);
            Assert.True(fighter.Wins(seconds: 180), $"{camp.Name} never ends: {fighter}");
        }
    }

    /// <summary>Nobody has to tear down what nobody lives in.</summary>
    [Fact]
    public void AHutFallsWithItsLastClerk()
    {
        using var game = new TestGame();
        game.Add(CaveList.All.List.First(static settings => settings.Id == "records").Asset());
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        game.RunFor(.5f);
        player.Hittable.SetInvincibility(true);
        var camp = game.Game.Scenes.FindByName("records_camp_index")!.Need<CombatZone>();
        var wins = 0;
        camp.OnCompleted.Add(() => wins++);

        new Fighter(game.Game, camp).Go(default);
        for (var second = 0; second < 90 && !camp.IsCompleted; second++)
        {
            game.RunFor(1);
            foreach (var enemy in game.Game.Scenes.FindAll<Enemy>())
                if (enemy.CurrentState != Enemy.State.Dead)
                    enemy.Health.Kill();
        }
        game.RunFor(1);
        Assert.Equal(1, wins);
    }
}

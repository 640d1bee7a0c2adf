using Torvik.Content.Caves;
using Torvik.Content.Hero;
using Torvik.Enemies.Zones;
using Torvik.Hero;

namespace Torvik.Content.Enemies.Tests;

/// <summary>Every kind fights somewhere: each camp must come to an end, whatever its staff does.</summary>
public sealed class FloorCampTests
{
    [Theory]
    [InlineData("root_cellar", 1)]
    [InlineData("post_gallery", 5)]
    [InlineData("repossession_yard", 7)]
    [InlineData("drains", 9)]
    [InlineData("records", 12)]
    [InlineData("boiler_floor", 14)]
    [InlineData("cold_floor", 17)]
    [InlineData("counting_house", 20)]
    [InlineData("old_crown", 22)]
    [InlineData("cistern", 25)]
    [InlineData("penthouse", 27)]
    public void WhoeverCannotFaintWinsEveryCamp(string cave, int weapon)
    {
        using var game = new TestGame();
        game.Add(CaveList.All.List.First(settings => settings.Id == cave).Asset());
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        game.RunFor(.5f);
        Fighter.Arm(weapon);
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
}

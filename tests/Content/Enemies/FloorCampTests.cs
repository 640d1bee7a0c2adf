using Torvik.Content.Caves;
using Torvik.Content.Hero;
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
}

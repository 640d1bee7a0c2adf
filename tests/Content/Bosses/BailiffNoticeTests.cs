/*
 * Follows the bailiff's visit to a camp while the player is warped into the combat zone, 40 units
 * out and back in. A counter hooked to the zone's OnActive is compared after each return, first
 * with the fight unfinished, then with the zone completed. Only clearing the zone's data may bring
 * the count to two.
 */
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Floors;
using Torvik.Content.Hero;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Content.Bosses.Tests;

public sealed class BailiffNoticeTests
{
    /// <summary>He sends them once for each fight, however often the player runs out of it and back.</summary>
    [Fact]
    public void TheBailiffSendsHisPeopleOnceAndTheirDefeatWinsTheCamp()
    {
        using var game = new TestGame();
        game.Add(new UiAnimStateMachine { InitState = ScreenStates.Gameplay });
        game.Add(PostGalleryFloor.PostGalleryCave());
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        player.Need<LegacyHealth>().IsSpared = true;
        var visit = game.Game.Scenes.Find<PassingVisit>()!;
        var zone = visit.GetInParents<CombatZone>()!;
        var visits = 0;
        zone.OnActive.Add(() => visits++);

        player.Warp(zone.Transform.Position);
        game.WaitFor(() => visit.Body.Active, limit: 2);
        game.RunFor(2);
        Assert.True(visit.Bubble.IsShown);
        game.WaitFor(() => !visit.Body.Active, limit: 6);
        player.Warp(zone.Transform.Position + new Vector3(0, 0, -40));
        game.RunFor(1);
        player.Warp(zone.Transform.Position);
        game.RunFor(1);
        // The player has entered twice by now; comparing both values at once shows a repeated
        // visit and a body that came back.
        Assert.Equal((1, false), (visits, visit.Body.Active));

        game.WaitFor(
            () =>
            {
                // Killing inside the condition repeats it at each check, so enemies that appear
                // later fall too.
                KillAll(game);
                return zone.IsCompleted;
            },
            limit: 60
        );
        Assert.Equal(1, visits);
        player.Warp(zone.Transform.Position + new Vector3(0, 0, -40));
        game.RunFor(8);
        player.Warp(zone.Transform.Position);
        game.RunFor(1);
        Assert.Equal(1, visits);

        // The camp can be fought for again one day.
        zone.ClearData();
        // The player still stands in the zone, so the visit must start without another entry.
        game.WaitFor(() => visits == 2, limit: 3);
    }

    private static void KillAll(TestGame game)
    {
        foreach (var enemy in game.Game.Scenes.FindAll<Torvik.Enemies.Enemy>())
            if (!enemy.Health.IsDead)
                enemy.Health.Kill();
    }
}

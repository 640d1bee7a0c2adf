/*
 * Follows the player from the first cave back to town, and the arrow that points out this way.
 * Both tests load the main scene through Begin, which leaves the player in the cave with loading
 * done. The teleport is then started by its trigger and watched through the controller until it
 * reports the end.
 */
using Torvik.Caves;
using Torvik.Content.Places;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.World;

namespace Torvik.Content.Tests;

public sealed class JourneyHomeTests
{
    /// <summary>
    /// It is looked up at each use, as the player exists only once the scene is loaded.
    /// </summary>
    private static PlayerFacade Player => PlayerFacade.Instance!;

    [Fact]
    public void ThePlayerLeapsOutOfTheCaveAndDropsIntoTheTown()
    {
        using var game = new TestGame();
        Begin(game);
        var journey = TeleportController.Instance!;

        TeleportTrigger.Instance!.StartTeleport();
        // The second call comes while the first journey is under way and must not disturb it.
        TeleportTrigger.Instance!.StartTeleport();
        Assert.True(Player.Control.IsLocked);
        var highest = 0f;
        Assert.True(
            game.RunUntil(() =>
            {
                // Heights in the cave don't count, only those of the fall into the town.
                if (Player.IsInTown)
                    highest = Math.Max(highest, Player.Transform.Position.Y);
                return !journey.IsTeleporting;
            })
        );

        // At least 1 proves that the player came from above and wasn't just set on the ground.
        Assert.InRange(highest, 1, TeleportTrigger.Instance!.TeleportHeight + .1f);
        Assert.InRange(Vector3.Distance(Player.Transform.Position, journey.Transform.Position), 0, .1f);
        Assert.False(CaveTrigger.IsPlayerInCave);
        Assert.False(Player.Control.IsLocked);
        // The key stays down for half a second. Walking away shows that control has really come
        // back.
        InputState.Current.Press(Key.S);
        game.RunFor(.5f);
        Assert.InRange(Vector3.Distance(Player.Transform.Position, journey.Transform.Position), 1, 5);
    }

    [Fact]
    public void AfterThePrizeAnArrowShowsTheWayHomeUntilItIsTaken()
    {
        using var game = new TestGame();
        Begin(game);
        var hint = BackToTownArrowHintInBonusCave.Instance!;
        hint.StartHintShowCounting();
        // The arrow is checked .2 seconds before its time and .2 seconds after it.
        game.RunFor(hint.TimeToStartHint - .2f);
        Assert.False(hint.Arrow.Active);
        game.RunFor(.4f);
        Assert.True(hint.Arrow.Active);
        // The arrow is hidden again so that its return below can come only from the rune.
        hint.Hide();

        game.Game.Scenes.FindByName("root_cellar_camp_guard")!.Need<CombatZone>().Complete();
        var rune = game.Game.Scenes.Find<CaveRune>()!;
        Player.Warp(rune.Transform.Position);
        game.RunFor(.2f);
        Assert.True(rune.Cave.IsUnlocked);
        Assert.True(hint.Arrow.Active);
        Assert.True(game.RunUntil(() => !rune.Stone.GameObject.Active, limit: 3));

        TeleportTrigger.Instance!.StartTeleport();
        Assert.False(hint.Arrow.Active);
    }

    /// <summary>A new player begins in the first cave.</summary>
    private static void Begin(TestGame game)
    {
        game.Game.Scenes.Load(MainScene.Key);
        Assert.True(game.RunUntil(() => CaveTrigger.IsPlayerInCave && !CaveLoader.IsLoading));
        game.RunFor(1);
    }
}

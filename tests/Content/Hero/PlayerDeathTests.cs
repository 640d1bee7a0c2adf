/*
 * Follows a player through fainting and falling out of the world, and checks where he wakes, with
 * how much health and how often. Place lays a floor, a default spawn point at Bed and the player.
 * The tests then let game time run past the roughly three seconds that a fainted player lies
 * still.
 */
using Torvik.Content.Mining;
using Torvik.Content.Mining.Tests;
using Torvik.Hero;
using Torvik.Hero.Spawning;

namespace Torvik.Content.Hero.Tests;

public sealed class PlayerDeathTests
{
    private static readonly Vector3 Bed = new(5, 0, -7);

    [Fact]
    public void AFaintedPlayerWakesAtItsBedWithAQuarterOfItsHealth()
    {
        using var game = new TestGame();
        var player = Place(game);
        var respawned = 0;
        player.RespawnBehaviour.Respawned += () => respawned++;
        InputState.Current.Press(Key.W);
        game.RunFor(.5f);

        player.Health.Kill();
        var place = player.Transform.Position;
        player.EnablePlayerMovement(); // a window that closes meanwhile must not raise the dead
        // At 2.9 s he still lies where he fell, and the .2 s below take him past 3 s, when he
        // wakes.
        game.RunFor(2.9f);
        Assert.Equal((place.X, place.Z, 0), (player.Transform.Position.X, player.Transform.Position.Z, respawned));
        Assert.Equal(PlayerAnimatorHashes.Death, player.Need<Animator>().State);

        // W is let go before he wakes, or he would walk off the bed before his position is
        // checked.
        InputState.Current.Release(Key.W);
        game.RunFor(.2f);
        Assert.Equal((25, 1), (player.Health.CurrentValue, respawned));
        Assert.True(Vectors.FlatDistance(Bed, player.Transform.Position) < .01f);

        InputState.Current.Press(Key.A);
        game.RunFor(.5f);
        // More than 3 units in half a second shows that he can walk freely again.
        Assert.True(player.Transform.Position.X < Bed.X - 3);
    }

    [Fact]
    public void APlayerWhoFallsOutOfTheWorldIsBackAtOnceAndUnhurt()
    {
        using var game = new TestGame();
        var player = Place(game);
        // Leaves 60 of 100, which the rescue must neither fill up nor cut to the quarter that
        // fainting leaves.
        player.Health.Add(-40);
        // This point must win over the default one at Bed.
        player.OverrideSpawnPoint(new(1, 0, 2));
        player.Warp(new(0, -50, 0));

        player.OnPlayerOutOfTheMap();
        game.RunFor(.3f);

        Assert.True(Vectors.FlatDistance(new(1, 0, 2), player.Transform.Position) < .01f);
        Assert.Equal(60, player.Health.CurrentValue);
        Assert.True(player.Movement.Enabled && player.CharacterController.Enabled);
    }

    [Fact]
    public void APlayerWhoIsHurtWhileDownIsBroughtHomeOnce()
    {
        using var game = new TestGame();
        var player = Place(game);
        var respawned = 0;
        player.RespawnBehaviour.Respawned += () => respawned++;

        player.Health.Kill();
        game.RunFor(1.5f);
        // A hit 1.5 s after the faint must not start a second one. Its own waking would come about
        // 4.5 s in, and the test runs to 5.5 s, so it would be counted.
        player.Health.Add(-5);
        game.RunFor(4);
        Assert.Equal((1, 25), (respawned, player.Health.CurrentValue));

        // A later, separate faint has to work in full again and leave the control unlocked.
        player.Health.Kill();
        game.RunFor(4);
        Assert.Equal((2, false), (respawned, player.Control.IsLocked));
    }

    /// <summary>The light leads players who stand about, but not those who are at work.</summary>
    [Fact]
    public void APlayerWhoFaintsBesideRocksHasLeftThemWhenHeWakes()
    {
        using var game = new TestGame();
        var player = Place(game);
        TestCave.Enter(game, RockFields.Chunk("heap", OreSettings.Pennystone, 4, 4, new(0, 0, 4)));
        game.RunFor(.2f);
        Assert.True(player.IsRocksNear);

        // He is carried to the bed and does not walk away from the rocks, so the flag has to clear
        // without his leaving them on foot.
        player.Health.Kill();
        game.RunFor(4);
        Assert.False(player.IsRocksNear);
    }

    private static PlayerFacade Place(TestGame game)
    {
        // A height of 2 around a centre at -1 puts the floor's surface at y 0.
        game.Add(new GameObject("Floor", at: new(0, -1, 0)) { new BoxCollider { Size = new(200, 2, 200) } });
        game.Add(new GameObject("Bed", at: Bed) { new PlayerDefaultSpawnPoint() });
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        game.RunFor(.1f);
        return player;
    }
}

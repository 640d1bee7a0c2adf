/*
 * Proves which deaths of an enemy count as a reward, first without a match and then with a second
 * peer in the same process. `Call` spawns an enemy in the local game and `Strike` hits the copy
 * that the other peer holds. Both add to the one counter `_rewards`, which is not reset between
 * the steps, so the expected totals build on one another.
 */
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Enemies;
using Torvik.Hero;

namespace Torvik.Content.Matches.Tests;

public sealed class RewardTests : IDisposable
{
    private readonly TestGame _game = new();
    private int _rewards;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void InAMatchOnlyThePlayerWhoStrikesLastIsRewarded()
    {
        // When the player is alone, every death counts, whatever caused it.
        Call().Health.Kill();
        Assert.Equal(1, _rewards);

        var match = NetworkRunner.StartSolo();
        var other = match.AddPeer();
        match.Spawn(MatchPlayers.MatchPlayer, at: new(0, 0, 30), inputAuthority: match.LocalPlayer);
        _game.Step();
        var player = PlayerFacade.Instance!.GameObject;

        // A blow without a source kills the enemy too, as `Strike` asserts, yet the total stays at
        // 1.
        Strike(other, by: null);
        Assert.Equal(1, _rewards);
        Strike(other, by: player);
        Assert.Equal(2, _rewards);
        // The enemy burns to death a while after it was hit.
        Call().Health.AddImmediately(-10_000, author: player);
        Assert.Equal(3, _rewards);
        match.Shutdown();
    }

    private Enemy Call()
    {
        var enemy = Stampers.OnFloor(1).Spawn(default, Quaternion.Identity, "test");
        enemy.Beaten += _ => _rewards++;
        return enemy;
    }

    /// <summary>Strikes the enemy as the other game sees it.</summary>
    private void Strike(NetworkRunner other, GameObject? by)
    {
        var enemy = Call();
        _game.Step();
        var copy = other.Find(enemy.Need<NetworkObject>().Id)!.Need<Enemy>();
        copy.Beaten += _ => _rewards++;
        Assert.Equal(enemy.Health.MaxValue, copy.Health.MaxValue);
        Assert.Equal(enemy.Template.DisplayLevel, copy.Template.DisplayLevel);

        copy.Health.OnHit(new HitInfo { Amount = 10_000, Source = by });
        // The hit lands on the copy, so the games need some time before both can agree on the
        // death.
        _game.RunFor(.2f);
        Assert.Equal((Enemy.State.Dead, Enemy.State.Dead), (enemy.CurrentState, copy.CurrentState));
    }
}

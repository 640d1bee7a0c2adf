/*
 * Runs several games against one MatchHall, either directly or through a BadNetwork that can
 * delay, lose or cut the traffic. The tests reach into a game through Do, Ask and WaitFor, and the
 * static helpers such as Clerk and Player go by Game.Current, so they belong inside these calls.
 * One test follows a lost player and the clerk he led, the other lets three players do the same
 * things at once.
 */
using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Content.Multiplayer.Tests;

/// <summary>Whole games that meet over a real network, each with its own clock.</summary>
public sealed class MatchTests : IDisposable
{
    private const string ReturnKey = "multiplayer_return";

    private readonly MatchHall _hall = new();

    /// <summary>
    /// Null while no clerk is there, which the patterns in the waits count as not yet.
    /// </summary>
    private static Enemy? Clerk => Game.Current.Scenes.Find<EnemyInMatch>()?.Get<Enemy>();

    private static PlayerFacade Player => PlayerFacade.Instance!;

    private static int Players => Game.Current.Scenes.FindAll<PlayerFacade>().Count;

    /// <summary>
    /// Inactive ones are included, so a rock that has been switched off still counts.
    /// </summary>
    private static List<MultiplayerRock> Rocks => Game.Current.Scenes.FindAll<MultiplayerRock>(inactive: true);

    public void Dispose() => _hall.Dispose();

    [Fact]
    public void WhoeverIsLostIsReplacedAndComesBackAsTheSamePlayer()
    {
        using var network = new BadNetwork(_hall.Port);
        // Only this game goes through the network that is cut later. It is disposed by hand in the
        // middle of the test, hence no using.
        var first = Join(network.Port);
        first.WaitFor(() => Clerk is { IsSpawned: true } && PlayerFacade.InstanceExists, "a clerk has come");
        // Keeps the clerk from changing the health that is compared later, and is itself part of
        // what must come back.
        first.Do(() => Player.Hittable.SetInvincibility(true));
        using var second = Join(_hall.Port);
        second.WaitFor(() => Clerk is { IsSpawned: true } && PlayerFacade.InstanceExists, "the other one sees it, too");
        // The clerk is decided in one game at a time, and that is still the first.
        Assert.False(second.Ask(() => Clerk!.IsDecidedHere));
        first.Do(() =>
        {
            Player.Health.Add(-37);
            Player.Warp(new(7, .2f, -6));
        });
        // Real time for the changes to get out before the line is cut, as the games run by their
        // own clocks.
        Thread.Sleep(200);
        var before = first.Ask(Self);
        var token = first.Ask(() => Preferences.GetString(ReturnKey));

        network.IsCut = true;
        second.WaitFor(() => Clerk is { IsDecidedHere: true }, "the clerk is led by who is left");
        var place = second.Ask(() => Clerk!.Transform.Position);
        // Being in charge is not enough: the clerk must really move under its new leader.
        second.WaitFor(() => Vector3.Distance(Clerk!.Transform.Position, place) > 1, "it goes on");
        // The line is already cut, so this game cannot take its leave and counts as lost.
        first.Dispose();

        using var again = Join(_hall.Port, token);
        again.WaitFor(() => PlayerFacade.InstanceExists, "the character has waited");
        Assert.Equal(before, again.Ask(Self));
        // Height is ignored, and up to 2 units of drift are allowed.
        Assert.InRange(again.Ask(() => Vectors.FlatDistance(Player.Transform.Position, new(7, 0, -6))), 0, 2);
        again.WaitFor(() => Clerk is { IsSpawned: true, IsDecidedHere: false }, "the clerk is there");
        // Struck by the game that does not decide the clerk, so the hit has to travel before the
        // second game can see it dead.
        again.Do(() => Clerk!.Health.OnHit(new HitInfo { Amount = 10_000 }));
        second.WaitFor(() => Clerk is { CurrentState: Enemy.State.Dead }, "it has been beaten");
    }

    [Fact]
    public void OnABadLineAllSeeTheSameInTheEnd()
    {
        using var network = new BadNetwork(_hall.Port) { DelayMilliseconds = 40, Loss = .05f };
        using var first = Join(_hall.Port);
        using var second = Join(network.Port);
        using var third = Join(network.Port);
        MatchGame[] games = [first, second, third];
        foreach (var game in games)
            game.WaitFor(() => Clerk is { IsSpawned: true } && Players == games.Length, "all are there");

        // Everybody walks to the rocks, mines, and is beaten by the clerk.
        foreach (var game in games)
            game.Do(static () => InputState.Current.Press(Key.W));
        Thread.Sleep(1000);
        foreach (var game in games)
            game.Do(static () => InputState.Current.Release(Key.W));
        // Left falls as a rock is mined, so one rock below 0.9 shows that the walk has led to
        // mining.
        first.WaitFor(() => Rocks.Min(static rock => rock.Left) < .9f, "they mine");
        foreach (var game in games)
            game.Do(static () =>
            {
                // All three games destroy the same rocks and strike the same clerk, so the same
                // events arrive from several sides.
                foreach (var rock in Rocks)
                    ((IDestructableMineable)rock).Destroy();
                Clerk?.Health.OnHit(new HitInfo { Amount = 10_000 });
            });

        first.WaitFor(() => Clerk is { CurrentState: Enemy.State.Dead }, "it has been beaten");
        first.Do(static () => Game.Current.Scenes.Find<MatchStaff>()!.Count = 0);
        var seen = new string[games.Length];
        first.WaitFor(() => Clerk is null, "it has gone");
        for (var patience = 100; patience > 0 && seen.Distinct().Count() > 1; patience--)
        {
            Thread.Sleep(100);
            seen = [.. games.Select(static game => game.Ask(Describe))];
        }
        Assert.All(seen, state => Assert.Equal(seen[0], state));
        Assert.All(
            games,
            static game => Assert.True(game.Ask(static () => Rocks.All(static rock => rock.IsDestroyed)))
        );
    }

    /// <summary>
    /// Compared as a whole before and after the return. The place is left out, because it is
    /// checked with some tolerance.
    /// </summary>
    private static (PlayerRef Number, int Health, bool IsInvincible) Self() =>
        (NetworkRunner.Current!.LocalPlayer, Player.Health.CurrentValue, Player.Hittable.IsInvincible);

    /// <summary>
    /// Gives one line for each record, with its number in hex, in the order of Records, so the same
    /// records in another order make another text.
    /// </summary>
    private static string Describe() =>
        string.Join(
            '\n',
            NetworkRunner.Current!.Session.Records.Select(static record =>
                $"{record.Id:x} {record.Authority} {string.Join(',', record.Words)} {string.Join(',', record.Texts)}"
            )
        );

    /// <summary>
    /// The port decides whether the game meets the hall directly or through a BadNetwork. A saved
    /// token has to be in the preferences before the scene loads, so that the player returns as the
    /// same one.
    /// </summary>
    private static MatchGame Join(int port, string? savedSession = null) =>
        new(game =>
        {
            if (savedSession is not null)
                Preferences.SetString(ReturnKey, savedSession);
            MatchServer.Address = $"127.0.0.1:{port}";
            game.Game.Scenes.Load(MatchGround.Key);
        });
}

/*
 * Lets up to three games meet through a MatchHall on this machine and checks that they agree after
 * cut lines, delay, loss and the loss of their leader. Join starts each game as a MatchGame on its
 * own thread, and the test speaks to it through Ask, Do and WaitFor, which run their code between
 * two frames of that game. Helpers such as Staff and Rocks read Game.Current, so they belong
 * inside such a call, where it is the game being asked. A BadNetwork goes between a game and the
 * hall where a line has to be slow or cut.
 */
using System.Diagnostics;
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches.Tests;

/// <summary>Tests whole games that meet over a real network, each with its own clock.</summary>
public sealed class MatchTests : IDisposable
{
    /// <summary>
    /// The preference that holds the token for coming back. The tests read it while a match runs,
    /// and Join writes it into a new game.
    /// </summary>
    private const string ReturnKey = "multiplayer_return";

    private readonly MatchHall _hall = new();

    private static Enemy? Clerk => Game.Current.Scenes.Find<NetworkEnemy>()?.Get<Enemy>();

    /// <summary>
    /// Sorted by network id, so that the same index means the same enemy in every game. The dead
    /// are left out, so indexes shift as soon as one falls.
    /// </summary>
    private static List<Enemy> Staff =>
        [
            .. Game
                .Current.Scenes.FindAll<NetworkEnemy>()
                .Select(static one => one.Need<Enemy>())
                .Where(static enemy => !enemy.Health.IsDead)
                .OrderBy(static enemy => enemy.Need<NetworkObject>().Id),
        ];

    private static NetworkEnemySpawner Spawner => Game.Current.Scenes.Find<NetworkEnemySpawner>()!;

    private static NetworkMapGameFlow? Course => NetworkMapGameFlow.Instance;

    private static PlayerFacade Player => PlayerFacade.Instance!;

    private static int Players => Game.Current.Scenes.FindAll<PlayerFacade>().Count;

    /// <summary>
    /// Includes inactive rocks, because a destroyed rock is inactive and would otherwise be missing
    /// from the checks.
    /// </summary>
    private static List<MultiplayerRock> Rocks => Game.Current.Scenes.FindAll<MultiplayerRock>(inactive: true);

    public void Dispose() => _hall.Dispose();

    [Fact]
    public void APlayerWhoIsLostIsReplacedAndComesBackAsTheSamePlayer()
    {
        using var network = new BadNetwork(_hall.Port);
        var first = Join(network.Port);
        first.WaitFor(() => Clerk is { IsSpawned: true } && PlayerFacade.InstanceExists, "a clerk has come");
        // Keeps the clerk's blows from changing the health that is compared later. Self also reads
        // this flag, so it has to come back with the player.
        first.Do(() => Player.Hittable.SetInvincibility(true));
        using var second = Join(_hall.Port);
        second.WaitFor(() => Clerk is { IsSpawned: true } && PlayerFacade.InstanceExists, "the other one sees it, too");
        Assert.False(second.Ask(() => Clerk!.IsDecidedHere));
        first.Do(() =>
        {
            Player.PickaxeUpgrade.SetLevel(3);
            Player.Health.Add(-37);
            Player.Warp(new(7, .2f, -6));
        });
        // Gives the changes time to reach the server before the line is cut.
        Thread.Sleep(200);
        var before = first.Ask(Self);
        var token = first.Ask(() => Preferences.GetString(ReturnKey));

        // The line is cut before the game is disposed, as Dispose destroys the game's objects for
        // the others as well.
        network.IsCut = true;
        second.WaitFor(() => Clerk is { IsDecidedHere: true }, "the clerk is led by who is left");
        var place = second.Ask(() => Clerk!.Transform.Position);
        // Movement shows that the clerk is really led by the second game and not merely assigned
        // to it.
        second.WaitFor(() => Vector3.Distance(Clerk!.Transform.Position, place) > 1, "it goes on");
        first.Dispose();

        using var again = Join(_hall.Port, token);
        again.WaitFor(() => PlayerFacade.InstanceExists, "the character has waited");
        // The number of the player is compared too: he must return as the same player, with his
        // health, his invincibility and his pickaxe.
        Assert.Equal(before, again.Ask(Self));
        Assert.InRange(again.Ask(() => Vectors.FlatDistance(Player.Transform.Position, new(7, 0, -6))), 0, 2);
        again.WaitFor(() => Clerk is { IsSpawned: true }, "the clerk is there");
        // On a busy machine the game that has come back may lead the clerk.
        var (leading, hitting) = again.Ask(() => Clerk!.IsDecidedHere) ? (again, second) : (second, again);
        // The blow falls in the game that does not lead the clerk, so it has to cross the network
        // before the leader can let him die.
        hitting.Do(() => Clerk!.Health.OnHit(new HitInfo { Amount = 10_000 }));
        leading.WaitFor(() => Clerk is { CurrentState: Enemy.State.Dead }, "it has been beaten");
    }

    [Fact]
    public void WhenAllWereLostTheFirstToComeBackLeadsAndMeetsTheOthersAgain()
    {
        using var network = new BadNetwork(_hall.Port);
        MatchGame[] lost = [Join(network.Port), Join(network.Port)];
        foreach (var game in lost)
            game.WaitFor(() => Clerk is { IsSpawned: true } && Players == lost.Length, "all are there");
        // The tokens are read while the games still run, since they can't be asked after Dispose.
        string[] tokens = [.. lost.Select(static game => game.Ask(static () => Preferences.GetString(ReturnKey)))];
        network.IsCut = true;
        foreach (var game in lost)
            game.Dispose();
        // Both players must count as gone before one returns. The server may take up to a minute
        // to notice.
        Assert.True(
            SpinWait.SpinUntil(() => _hall.Notes.Count(static note => note.Contains("has gone")) == 2, 60_000),
            "The server does not notice it."
        );

        using var first = Join(_hall.Port, tokens[0]);
        // No other game is left to hand the clerk over, so the first one back has to rebuild him
        // from what the server kept.
        first.WaitFor(() => Clerk is { IsDecidedHere: true, Template: not null }, "the clerk goes on");
        using var second = Join(_hall.Port, tokens[1]);
        foreach (var game in (MatchGame[])[first, second])
            game.WaitFor(static () => GameStateController.Current?.Players.Count == 2, "they know each other");
    }

    [Fact]
    public void APlayerWhoOpensThePlaceAgainAfterTheEndBeginsAnotherMatch()
    {
        using var first = Join(_hall.Port);
        using var second = Join(_hall.Port);
        MatchGame[] games = [first, second];
        foreach (var game in games)
            game.WaitFor(() => Players == games.Length && Course is { IsPlaying: true }, "they play");
        // Each game is told of the end by itself, with the same result.
        foreach (var game in games)
            game.Do(static () => Course!.EndGame(new(1)));
        foreach (var game in games)
            game.WaitFor(static () => NetworkMatchInfo.Instance is { Gain.Experience: > 0 }, "they are paid");
        var token = first.Ask(static () => Preferences.GetString(ReturnKey));
        first.Dispose();

        // The other player still reads what the match has brought.
        using var again = Join(_hall.Port, token);
        // Waits for either outcome, so that a return into the finished match fails at the next
        // line instead of using up the whole patience.
        again.WaitFor(static () => Course is { IsPlaying: true } or { IsOver: true }, "a match is there");
        Assert.True(again.Ask(static () => Course!.IsPlaying));
        using var newcomer = Join(_hall.Port);
        // The two who meet are the returned player and the newcomer. The second game still sits in
        // the finished match.
        newcomer.WaitFor(static () => Players == 2 && Course is { IsPlaying: true }, "they meet");
    }

    [Fact]
    public void OnABadLineAllSeeTheSameInTheEnd()
    {
        // Only the second and third game use the bad line. The first one speaks to the server
        // directly.
        using var network = new BadNetwork(_hall.Port) { DelayMilliseconds = 40, Loss = .05f };
        using var first = Join(_hall.Port);
        using var second = Join(network.Port);
        using var third = Join(network.Port);
        MatchGame[] games = [first, second, third];
        foreach (var game in games)
            game.WaitFor(() => Clerk is { IsSpawned: true } && Players == games.Length, "all are there");

        // Every player walks to the rocks, mines, and is beaten by the clerk.
        foreach (var game in games)
            game.Do(static () => InputState.Current.Press(Key.W));
        Thread.Sleep(1000);
        foreach (var game in games)
            game.Do(static () => InputState.Current.Release(Key.W));
        // Wait until some rock has lost more than a tenth, as the first game sees it, so that
        // walking and mining have really taken place.
        first.WaitFor(() => Rocks.Min(static rock => rock.Left) < .9f, "they mine");
        foreach (var game in games)
            game.Do(static () =>
            {
                BreakRocks();
                Clerk?.Health.OnHit(new HitInfo { Amount = 10_000 });
            });

        first.WaitFor(() => Clerk is { CurrentState: Enemy.State.Dead }, "it has been beaten");
        // On a busy machine another game may lead by now.
        foreach (var game in games)
            game.Do(static () => Game.Current.Scenes.Find<SparringStaff>()!.IsOver = true);
        var seen = new string[games.Length];
        first.WaitFor(() => Clerk is null, "it has gone");
        for (var patience = 100; patience > 0 && seen.Distinct().Count() > 1; patience--)
        {
            // On a busy machine there may have been no leader when the blows fell.
            first.Do(BreakRocks);
            Thread.Sleep(100);
            seen = [.. games.Select(static game => game.Ask(Describe))];
        }
        Assert.All(seen, state => Assert.Equal(seen[0], state));
        Assert.All(
            games,
            static game => Assert.True(game.Ask(static () => Rocks.All(static rock => rock.IsDestroyed)))
        );
    }

    [Fact]
    public void ACrowdStaysTheSameForAllAndGoesOnWhenItsLeaderIsLost()
    {
        // The place has one clerk of its own besides the crowd, hence the Crowd + 1 in the checks.
        const int Crowd = 60;
        const int Wounded = 20;

        // The first game has a line of its own, so that it can be cut without touching the other
        // two.
        using var direct = new BadNetwork(_hall.Port);
        using var network = new BadNetwork(_hall.Port) { DelayMilliseconds = 100, Loss = .05f };
        var first = Join(direct.Port, crowd: Crowd);
        // The others join only after the first player is there, so that he is the one who leads.
        first.WaitFor(() => PlayerFacade.InstanceExists, "somebody leads");
        using var second = Join(network.Port, crowd: Crowd);
        using var third = Join(network.Port, crowd: Crowd);
        MatchGame[] games = [first, second, third];
        foreach (var game in games)
        {
            game.WaitFor(() => PlayerFacade.InstanceExists, "all are there");
            game.Do(static () => Player.Hittable.SetInvincibility(true));
        }
        foreach (var game in games)
            game.WaitFor(() => Staff.Count == Crowd + 1 && Spawner.SpawnedEnemies.Count == Crowd + 1, "all know all");

        // Each player strikes his share of the staff, and some fall. The shares are settled before the first one falls.
        var shares = games.Select((game, i) => game.Ask(() => Staff.GetRange(i * Wounded, Wounded))).ToArray();
        for (var i = 0; i < games.Length; i++)
        {
            var own = i;
            games[i]
                .Do(() =>
                {
                    // The first 5 of each share get a deadly blow, more than the 5000 health that
                    // Join gives the crowd. The other 15 lose 7, 8 or 9, depending on who strikes,
                    // so a blow that is lost or counted twice shows in the health.
                    for (var n = 0; n < Wounded; n++)
                        shares[own][n].Health.OnHit(new HitInfo { Amount = n < 5 ? 10_000 : 7 + own });
                });
        }
        // 61 less 3 times 5 leaves 46.
        var alive = Crowd + 1 - games.Length * 5;
        foreach (var game in games)
            game.WaitFor(() => Spawner.SpawnedEnemies.Count == alive, "all know who has fallen");

        // The leader is lost just while one of the staff can't be hurt.
        first.Do(static () => Staff[0].Health.SetInvincibility(true));
        foreach (var game in games)
            game.WaitFor(static () => Staff.Exists(IsProtected), "all know who is protected");

        direct.IsCut = true;
        var time = Stopwatch.StartNew();
        MatchGame? heir = null;
        // The condition runs on the thread of the second game, so IsLeader() speaks for that one,
        // and the third is asked from there. This can't lock up as long as the third game does not
        // wait for the second in turn.
        second.WaitFor(
            () =>
                (
                    heir =
                        IsLeader() ? second
                        : third.Ask(IsLeader) ? third
                        : null
                )
                    is not null,
            "another one leads them"
        );
        var places = heir!.Ask(() => Staff.ConvertAll(static enemy => enemy.Transform.Position));
        // Comparing by index works because Staff is sorted by id and nobody falls in the meantime.
        // At least 10 of the 46 have to move.
        heir.WaitFor(
            () => Staff.Where((enemy, i) => Vector3.Distance(enemy.Transform.Position, places[i]) > .3f).Count() > 9,
            "they go on"
        );
        // This takes two seconds if the machine does nothing else.
        Assert.InRange(time.Elapsed.TotalSeconds, 0, 6);
        // The protection was given by the lost leader, who can no longer end it, so it must not
        // stay under the new one.
        Assert.False(heir.Ask(static () => Staff.Exists(IsProtected)));
        first.Dispose();

        // Two different strings at the start make the loop compare at least once. It gives the
        // slow lines about five seconds to agree.
        string[] seen = ["", "?"];
        for (var patience = 100; patience > 0 && seen[0] != seen[1]; patience--)
        {
            Thread.Sleep(50);
            seen = [second.Ask(Count), third.Ask(Count)];
        }
        Assert.Equal(seen[0], seen[1]);

        // The new leader knows when the fight is over, and lets the next one begin.
        var before = heir.Ask(static () =>
        {
            // A copy, because enemies leave SpawnedEnemies as they die.
            var all = Spawner.SpawnedEnemies.ToArray();
            foreach (var enemy in all)
                enemy.Health.Kill();
            return all.Select(IdOf).ToHashSet();
        });
        // The first game is already disposed and is skipped. An id that was not there before can
        // only belong to a new enemy.
        foreach (var game in games[1..])
            game.WaitFor(() => Spawner.SpawnedEnemies.Any(enemy => !before.Contains(IdOf(enemy))), "it has begun anew");
    }

    private static void BreakRocks()
    {
        foreach (var rock in Rocks)
            ((IDestructableMineable)rock).Destroy();
    }

    private static uint IdOf(Enemy enemy) => enemy.Need<NetworkObject>().Id;

    /// <summary>
    /// TrueForAll also holds for an empty list, so the master counts as leader even when no staff
    /// is alive.
    /// </summary>
    private static bool IsLeader() =>
        NetworkRunner.Current!.IsMaster && Staff.TrueForAll(static enemy => enemy.IsDecidedHere);

    private static bool IsProtected(Enemy enemy) => enemy.Health.IsInvincible;

    /// <summary>
    /// Gives a text and not a number: one line for each living enemy with its id, its health and
    /// its full health, so that two games can be compared as strings.
    /// </summary>
    private static string Count() =>
        string.Join(
            '\n',
            Staff.Select(static enemy =>
                $"{enemy.Need<NetworkObject>().Id:x} {enemy.Health.CurrentValue} {enemy.Health.MaxValue}"
            )
        );

    private static (PlayerRef Number, int Health, bool IsInvincible, int Pickaxe) Self() =>
        (
            NetworkRunner.Current!.LocalPlayer,
            Player.Health.CurrentValue,
            Player.Hittable.IsInvincible,
            Player.PickaxeUpgrade.Level
        );

    /// <summary>
    /// Writes out every record of the session with its authority and values, so equal texts mean
    /// that two games hold the same state in the same order.
    /// </summary>
    private static string Describe() =>
        string.Join(
            '\n',
            NetworkRunner.Current!.Session.Records.Select(static record =>
                $"{record.Id:x} {record.Authority} {string.Join(',', record.Words)} {string.Join(',', record.Texts)}"
            )
        );

    /// <summary>
    /// Starts a game that enters a match through the given port. With a token it comes back as the
    /// player it belongs to, and with a crowd it adds that many clerks to the first fight.
    /// </summary>
    private static MatchGame Join(int port, string? savedSession = null, int crowd = 0) =>
        new(game =>
        {
            if (savedSession is not null)
                Preferences.SetString(ReturnKey, savedSession);
            MatchServer.Address = $"127.0.0.1:{port}";
            // The token and the address are set before the scene loads, so that they are there
            // when it begins to connect. The spawner can be found only afterwards.
            game.Game.Scenes.Load(MatchGround.Key);
            if (crowd > 0)
                Spawner.SpawnSettings.Add(
                    new NetworkEnemySpawnSet(Nibs.OnFloor(2), crowd, new() { Health = 5000 }) { SpawnCount = 1 }
                );
            Spawner.SpawnInterval = .1f;
        });
}

/*
 * Puts two copies of one enemy into a single world, one for each of two connected network runners,
 * and compares what they do. The constructor prepares the game, a player who can't be harmed, and
 * the runners; Spawn creates the enemy through the first runner and finds its twin by id through
 * the second. The tests wait until attacks have run and then compare their names, drawn numbers or
 * results. Two of them also use the noted hits to check that only the copy in charge strikes the
 * player.
 */
using Torvik.Content.Bosses;
using Torvik.Content.Bosses.Tests;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies.Tests;

/// <summary>Two players of a match see the same enemy: the first one's game decides, the other one's follows.</summary>
public sealed class EnemyActionInvokerTests : IDisposable
{
    private const int Floor = 1;

    private readonly TestGame _game = new();
    /// <summary>
    /// As a set it keeps each attacker once, however often he strikes. Comparing it with one enemy
    /// therefore shows that the other never hit.
    /// </summary>
    private readonly HashSet<GameObject?> _hurt = [];
    private readonly Vector3 _place;
    private readonly NetworkRunner _first;
    private readonly NetworkRunner _second;

    public EnemyActionInvokerTests()
    {
        (var player, _place) = StaffTests.Enter(_game);
        player.Hittable.SetInvincibility(true);
        // A hit by something thrown counts for its thrower; the source is used only when there is
        // none.
        player.Hittable.HitInfoEvent += hit => _hurt.Add(hit.Thrower ?? hit.Source);
        _first = NetworkRunner.StartSolo();
        _second = _first.AddPeer();
    }

    public void Dispose()
    {
        _first.Shutdown();
        _game.Dispose();
    }

    /// <summary>
    /// At least five attacks have to begin before their names are compared. The leader is then
    /// killed in the middle of one, and the follower must drop its attack and its painted fields
    /// too.
    /// </summary>
    [Fact]
    public void ABossDoesTheSameForEverybodyAndNothingStaysOfWhatIsBrokenOff()
    {
        const int Enough = 4;

        var (leader, follower) = Spawn(Bailiff.MrKnell, Bailiff.Template);
        var (decided, seen) = (new AttackList(leader), new AttackList(follower));
        var (begun, followed) = (new List<string>(), new List<string>());
        // Adds a name only when it differs from the one seen before, so an attack that lasts many
        // frames counts once. SingleOrDefault throws if two attacks run at the same time.
        string? Note(AttackList list, List<string> names, string? before)
        {
            var now = Enumerable.Range(0, list.Count).Where(list.IsRunning).Select(list.NameOf).SingleOrDefault();
            if (now is not null && now != before)
                names.Add(now);
            return now;
        }
        var (running, shown) = ((string?)null, (string?)null);
        _game.WaitFor(
            () =>
            {
                running = Note(decided, begun, running);
                shown = Note(seen, followed, shown);
                // Waiting for a moment when both run the same attack and a field is shown makes
                // sure that the kill below has something to break off.
                return begun.Count > Enough && running is not null && shown == running && AttackField.IsAnyShown;
            },
            limit: 120
        );
        Assert.Equal(begun, followed);
        Assert.Equal([leader.GameObject], _hurt);

        leader.Health.Kill();
        _game.RunFor(.1f);
        Assert.Null(seen.Running);
        Assert.False(AttackField.IsAnyShown);
    }

    [Fact]
    public void StaffStrikesForEverybodyAndDrawsTheSame()
    {
        var (leader, follower) = Spawn(Riddler, Clippers.OnFloor(Floor));
        var (riddle, copy) = (RiddleOf(leader), RiddleOf(follower));

        _game.WaitFor(() => follower.IsPlayingAttackAnimation);
        _game.WaitFor(() => riddle.Drawn.Count >= Riddle.Length && riddle.Result == TaskResult.Success);
        _game.RunFor(.1f);
        Assert.Equal(riddle.Drawn, copy.Drawn);
        Assert.Equal(TaskResult.Success, copy.Result);
        Assert.Equal([leader.GameObject], _hurt);

        // The first player's game hands the enemy over, and the fight goes on.
        _second.RequestAuthority(follower.Need<NetworkObject>());
        // The hits from before the handover are forgotten, so the last check speaks only of the
        // new owner.
        _hurt.Clear();
        var known = riddle.Drawn.Count;
        // Drawn keeps growing over the performances. If 5 numbers were known at the handover, the
        // copy must reach at least 10, which takes a whole riddle under its new owner.
        _game.WaitFor(() => _hurt.Count > 0 && copy.Drawn.Count >= known + Riddle.Length);
        _game.RunFor(.1f);
        Assert.Equal(copy.Drawn, riddle.Drawn);
        Assert.Equal([follower.GameObject], _hurt);
    }

    [Fact]
    public void WhatGoesOnBesideBlowsIsAnnouncedToEverybodyUntilItStrikes()
    {
        var (leader, follower) = Spawn(Spitter, Clippers.OnFloor(Floor));
        var blows = 0;
        leader.Listener.OnHit += () => blows++;
        // The second round shows that the end of one announcement doesn't spoil the next.
        foreach (var end in new[] { 1, 2 })
        {
            _game.WaitFor(() => SpitOf(leader).Result == TaskResult.Running);
            _game.RunFor(.1f);
            blows = 0;
            _game.WaitFor(() =>
            {
                var isOver = SpitOf(leader).Result != TaskResult.Running;
                // This is checked each time the condition is evaluated, so the follower may not
                // stop before the leader does.
                Assert.True(isOver || SpitOf(follower).Result == TaskResult.Running);
                return isOver;
            });
            // The enemy must go on with its ordinary blows during the long warning, hence at least
            // one.
            Assert.InRange(blows, 1, 9);
        }
    }

    private static TreeTask SpitOf(Enemy enemy) => enemy.Need<Special>().Attack;

    private static GameObject Spitter()
    {
        var spitter = Clippers.Clipper();
        spitter.Add(
            new Special
            {
                Moment = AttackMoment.Meanwhile,
                StartDelay = .5f,
                Attack = new CloudAttack
                {
                    Movement = null,
                    Areas = TangleShots.Puddles,
                    Radius = 3,
                    Warning = 4,
                },
            }
        );
        return spitter;
    }

    /// <summary>
    /// The cast holds only for enemies built by Riddler; with any other special attack it throws.
    /// </summary>
    private static Riddle RiddleOf(Enemy enemy) => (Riddle)enemy.Need<Special>().Attack;

    private static GameObject Riddler()
    {
        var riddler = Clippers.Clipper();
        riddler.Add(new Special { StartDelay = 3, Attack = new Riddle() });
        return riddler;
    }

    private (Enemy Leader, Enemy Follower) Spawn(Func<GameObject> build, EnemyTemplate kind)
    {
        // So much health keeps the enemy alive through long waits. It has to be set before
        // SetStats hands the template to both copies.
        kind.Health = 100_000;
        var shared = _first.Spawn(Build, at: _place + new Vector3(0, 0, 3));
        // The step comes before the search, so that the second runner has had time to learn of the
        // new object.
        _game.Step();
        var (leader, follower) = (shared.Need<Enemy>(), _second.Find(shared.Id)!.Need<Enemy>());
        // Both games share one world here. The step aside keeps the two bodies apart.
        follower.Transform.Position += new Vector3(2, 0, 0);
        leader.SetStats(kind, "first");
        follower.SetStats(kind, "second");
        return (leader, follower);

        GameObject Build()
        {
            // The network object is added before the runner gets the enemy, as both runners know
            // it by that object's id.
            var enemy = build();
            enemy.Add(new NetworkObject());
            return enemy;
        }
    }

    /// <summary>
    /// Draws five numbers out of a million, a tenth of a second apart. Two independent draws would
    /// hardly ever agree, so equal lists show that both copies share their chance.
    /// </summary>
    private sealed class Riddle : SpecialAttack
    {
        public const int Length = 5;

        public List<int> Drawn { get; } = [];

        protected override IEnumerator<Wait> Perform()
        {
            for (var i = 0; i < Length; i++)
            {
                Drawn.Add(Dice.Range(0, 1_000_000));
                yield return Wait.Seconds(.1f);
            }
        }
    }
}

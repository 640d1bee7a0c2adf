using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Bosses.Tests;
using Torvik.Content.Journey.Tests;
using Torvik.Enemies;
using Torvik.Hero;

namespace Torvik.Content.MatchPlay.Tests;

/// <summary>Something that a simulated player does in a match.</summary>
/// <returns>Where to go; null if there is no need for it now.</returns>
internal delegate Vector3? Errand(PlayerFacade me);

/// <summary>
/// Plays a match by the stick: fights enemies who are near, and otherwise runs errands. It belongs to the game in which
/// it is made.
/// </summary>
/// <param name="skill">
/// From 0 for somebody who has never played anything to 1 for somebody who knows everything.
/// </param>
/// <param name="errands">What the player does, the most urgent errand first.</param>
internal sealed class MatchDigger(Game game, float skill, params IReadOnlyList<Errand> errands)
{
    private const float Reach = 2.6f;

    private readonly Duellist _fighter = new(skill, game.Random);
    private readonly Walker _walker = new(game);
    private GameObject? _opponent;
    private Vector3? _goal;
    private double _nextThought;
    private Vector3 _mark;
    private double _marked;

    /// <summary>
    /// The distance within which the player attacks an enemy. A new player looks only at his own feet.
    /// </summary>
    private float Care => 5.5f + 4 * skill;

    /// <summary>The longest time that the player has spent in one place without a fight, in seconds.</summary>
    public float LongestStay { get; private set; }

    /// <summary>The seconds that the player has lain on the floor.</summary>
    public float Fainted { get; private set; }

    /// <summary>All staff and players who are against the given player.</summary>
    public static IEnumerable<GameObject> FoesOf(PlayerFacade me, Game game)
    {
        var side = SideOf(me.GameObject);
        return game
            .Scenes.FindAll<Enemy>()
            .Where(static enemy => enemy.CurrentState != Enemy.State.Spawn)
            .Select(static enemy => enemy.GameObject)
            .Concat(PlayerFacade.All.Select(static player => player.GameObject))
            .Where(one => !one.Need<IHealth>().IsDead && SideOf(one) != side);
    }

    /// <summary>Must be called before each step of the game.</summary>
    public void Act()
    {
        if (PlayerFacade.Instance is not { } me)
            return;

        if (me.Health.IsDead)
            Fainted += Time.Delta;
        var isFree = !me.Health.IsDead && !me.Control.IsLocked;
        InputState.Current.MoveStick(Stick.Left, isFree ? Choose(me) : default);
        Watch(me);
    }

    private Vector2 Choose(PlayerFacade me)
    {
        if (Time.Now > _nextThought)
            Think(me);
        var isFighting = _opponent.Exists() && !_opponent.Need<IHealth>().IsDead;
        if (isFighting || me.IsInCombat)
        {
            // A boss has attacks that a player must have seen before.
            var boss = isFighting && _opponent!.Get<Boss>() is not null ? _opponent!.Get<Enemy>() : null;
            if (_fighter.Act(me, boss) is var step && (boss is not null || step != default))
                return step;
        }
        if (!isFighting)
            return _goal is { } goal ? _walker.GoTo(goal) : default;

        var place = _opponent!.Transform.Position;
        return Vectors.FlatDistance(place, me.Transform.Position) < Reach ? default : _walker.GoTo(place);
    }

    /// <summary>The better the player, the sooner he sees that something else is more urgent.</summary>
    private void Think(PlayerFacade me)
    {
        _nextThought = Time.Now + 1.2f - .9f * skill + game.Random.NextSingle() * .3f;
        var here = me.Transform.Position;
        _opponent = null;
        var least = Care;
        foreach (var foe in FoesOf(me, game))
        {
            var distance = Vectors.FlatDistance(foe.Transform.Position, here);
            if (distance < least)
                (_opponent, least) = (foe, distance);
        }
        _goal = null;
        foreach (var errand in errands)
            if ((_goal = errand(me)) is not null)
                break;
    }

    private static int? SideOf(GameObject one) => one.Get<ITeamMember>()?.Team;

    private void Watch(PlayerFacade me)
    {
        var here = me.Transform.Position;
        if (Vectors.FlatDistance(here, _mark) > 2 || me.IsInCombat || me.Health.IsDead || me.IsAttacking)
            (_mark, _marked) = (here, Time.Now);
        LongestStay = MathF.Max(LongestStay, (float)(Time.Now - _marked));
    }
}

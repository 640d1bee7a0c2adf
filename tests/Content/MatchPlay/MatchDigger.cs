using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Bosses.Tests;
using Torvik.Content.Journey.Tests;
using Torvik.Enemies;
using Torvik.Hero;

namespace Torvik.Content.MatchPlay.Tests;

/// <summary>Something to do in a match.</summary>
/// <returns>Where; null if there is no need for it now.</returns>
internal delegate Vector3? Errand(PlayerFacade me);

/// <summary>
/// Plays a match by the stick: fights whoever is near, and runs errands otherwise. It belongs to the game in which it is made.
/// </summary>
/// <param name="skill">0 has never played anything, 1 knows everything.</param>
/// <param name="errands">The most urgent one first.</param>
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

    /// <summary>World units within which it minds somebody: who is new looks at his own feet.</summary>
    private float Care => 5.5f + 4 * skill;

    /// <summary>The longest time that it has spent at one place without a fight, in seconds.</summary>
    public float LongestStay { get; private set; }

    /// <summary>Seconds on the floor.</summary>
    public float Fainted { get; private set; }

    /// <summary>Staff and players who stand against the player.</summary>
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

    /// <summary>To be called before each step of the game.</summary>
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
            // A boss has attacks that one must have seen before.
            var boss = isFighting && _opponent!.Get<Boss>() is not null ? _opponent!.Get<Enemy>() : null;
            if (_fighter.Act(me, boss) is var step && (boss is not null || step != default))
                return step;
        }
        if (!isFighting)
            return _goal is { } goal ? _walker.GoTo(goal) : default;

        var place = _opponent!.Transform.Position;
        return Vectors.FlatDistance(place, me.Transform.Position) < Reach ? default : _walker.GoTo(place);
    }

    /// <summary>The better somebody is, the sooner he sees that something else is more urgent.</summary>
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

using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Hero.Healing;

namespace Torvik.Content.Bosses.Tests;

/// <summary>Fights a boss by the stick. It sees marks on the floor late and not always.</summary>
/// <param name="skill">0 hardly looks at the floor, 1 misses nothing.</param>
/// <param name="lessons">What it has learnt in earlier fights with the same boss; null at the first one.</param>
internal sealed class Duellist(float skill, Random random, Lessons? lessons = null)
{
    private const float Reach = 3.1f;
    private const float ShotDistance = 5;

    /// <summary>A player with no more skill than this stands in puddles.</summary>
    private const float Blindness = .3f;

    /// <summary>A player with more skill than this keeps well away from what turns after him.</summary>
    private const float Caution = .9f;

    /// <summary>How much more seldom a player misses what he knows.</summary>
    private const float Routine = .3f;

    /// <summary>Seconds by which a player moves earlier at what he has mastered.</summary>
    private const float Reflex = .3f;

    /// <summary>Seconds by which a careless player moves later at what is new.</summary>
    private const float Hesitation = .3f;

    /// <summary>The share of health at which even a calm player reaches for the tea.</summary>
    private const float Thirst = .35f;

    private readonly Dictionary<AttackField, double> _noticed = [];
    private readonly List<AttackField> _seen = [];
    private readonly Lessons _lessons = lessons ?? new();
    private AttackList? _attacks;
    private List<AreaEffects> _puddles = [];
    private readonly NavPath _path = new();
    private Vector3 _way;
    private bool _isOnTheRun;
    private float _health;

    /// <returns>Where to push the stick in this frame.</returns>
    public Vector2 Act(PlayerFacade player, Enemy? boss)
    {
        var place = player.Transform.Position;
        // A player who watches nothing else sees too late how little health is left.
        if (player.Health.Percent < Thirst * (.4f + .6f * skill))
            player.Tea.Drink();
        if (boss.Exists())
            _attacks ??= new AttackList(boss);
        Look();
        if (player.Health.Percent < _health)
            Wonder(place);
        _health = player.Health.Percent;
        _isOnTheRun = IsHot(place) || _isOnTheRun && skill > Caution && !IsClear(place) && !IsHot(place + _way);
        if (_isOnTheRun && FindSafety(place, boss) is { } safety)
        {
            _way = (safety - place).Normalized();
            return ToStick(_way);
        }
        if (Dodge(place) is { } aside)
            return ToStick(aside);
        if (!boss.Exists() || Vectors.FlatDistance(place, boss.Transform.Position) < Reach)
            return default;

        var way = (FindCorner(place, boss.Transform.Position) - place).Flat().Normalized();
        return IsHot(place + way) ? default : ToStick(way);
    }

    private static Vector2 ToStick(Vector3 way) => new(way.X, way.Z);

    private static List<T> FindAll<T>()
        where T : class => Game.Current.Scenes.FindByName("Pools")?.GetAllInChildren<T>() ?? [];

    private void Look()
    {
        _seen.Clear();
        _puddles =
            skill > Blindness
                ? FindAll<AreaEffects>().FindAll(static area => area is { Enabled: true, Damage: > 0 })
                : [];
        foreach (var field in FindAll<AttackField>())
        {
            if (!field.IsShown)
                _noticed.Remove(field);
            else if (!_noticed.TryGetValue(field, out var moment))
                _noticed.Add(field, Notice());
            else if (moment <= Time.Now)
                _seen.Add(field);
        }
    }

    /// <summary>Even the busiest player may notice what hurts him.</summary>
    private void Wonder(Vector3 place)
    {
        if (_attacks?.Running is { } attack)
            _lessons.Learn(attack);
        foreach (var (field, moment) in _noticed)
            if (double.IsPositiveInfinity(moment) && field.Covers(place))
                _noticed[field] = Notice();
    }

    /// <returns>When it reacts to what has just appeared; never if it is busy.</returns>
    private double Notice()
    {
        // A player who misses nothing also reads what is new.
        var known = _lessons.Knows(_attacks?.Running);
        var surprise = (1 - known) * (1 - skill);
        return random.NextSingle() < .35f + .65f * skill + Routine * (.5f - surprise)
            ? Time.Now + .5f - .25f * skill + Hesitation * surprise - Reflex * known * skill + random.NextSingle() * .2f
            : double.PositiveInfinity;
    }

    private bool IsHot(Vector3 place) =>
        _seen.Exists(field => field.Covers(place))
        || _puddles.Exists(area => Vectors.FlatDistance(area.Transform.Position, place) < area.Radius);

    /// <summary>Nobody stops at the very edge of what is going to hurt.</summary>
    private bool IsClear(Vector3 place)
    {
        const float Margin = .8f;

        return !IsHot(place)
            && !IsHot(place + new Vector3(Margin, 0, 0))
            && !IsHot(place - new Vector3(Margin, 0, 0))
            && !IsHot(place + new Vector3(0, 0, Margin))
            && !IsHot(place - new Vector3(0, 0, Margin));
    }

    private Vector3? FindSafety(Vector3 place, Enemy? boss)
    {
        const int Ways = 16;
        const int Furthest = 10;

        var (best, least) = (default(Vector3?), float.PositiveInfinity);
        for (var i = 0; i < Ways * Furthest; i++)
        {
            var way = Vector3.Transform(Vector3.UnitZ, Angles.About(Vector3.UnitY, i * 360f / Ways));
            var distance = i / Ways + 1;
            var spot = place + way * distance;
            // A player who is running doesn't turn about to save a step.
            var effort = distance - 2 * Vector3.Dot(way, _way);
            if (
                effort < least
                && IsClear(spot)
                && !IsBarred(place, spot, boss)
                && Game.Current.Navigation.Walk(place, spot, out _)
            )
                (best, least) = (spot, effort);
        }
        return best;
    }

    /// <summary>
    /// Nobody gets through a boss, unless it hangs up there in the dark. A way that leads away from it is always free.
    /// </summary>
    private static bool IsBarred(Vector3 place, Vector3 spot, Enemy? boss)
    {
        const float Girth = 1.6f;

        if (!boss.Exists() || !boss.Agent.Enabled)
            return false;

        var way = (spot - place).Flat();
        var there = (boss.Transform.Position - place).Flat();
        var part = Math.Clamp(Vector3.Dot(there, way) / way.LengthSquared(), 0, 1);
        return part > 0 && Vector3.Distance(there, way * part) < Girth;
    }

    /// <returns>The way past all that flies at the player; null if nothing does.</returns>
    private Vector3? Dodge(Vector3 place)
    {
        const int Ways = 8;

        var shots = FindAll<EnemyShot>().FindAll(static shot => shot.IsFlying);
        if (!shots.Exists(shot => IsComing(shot, place)))
            return null;

        return Enumerable
            .Range(0, Ways)
            .Select(static i => Vector3.Transform(Vector3.UnitZ, Angles.About(Vector3.UnitY, i * 360f / Ways)))
            .MaxBy(way => shots.Min(shot => MeasureGap(shot, place, way)));
    }

    private bool IsComing(EnemyShot shot, Vector3 place)
    {
        var way = (place - shot.Transform.Position).Flat();
        return way.Length() <= ShotDistance * skill && Vector3.Dot(way, shot.Transform.Forward) >= 0;
    }

    /// <returns>How near the shot gets to a player who runs that way. What comes later counts less.</returns>
    private static float MeasureGap(EnemyShot shot, Vector3 place, Vector3 way)
    {
        const float Foresight = 1.2f;
        const float Step = .1f;
        const float Speed = 7;
        const float Ease = .3f;
        const float Enough = 2.5f;

        var (there, rotation) = (shot.Transform.Position.Flat(), shot.Transform.Rotation);
        var (here, gap) = (place.Flat(), Enough);
        for (var time = 0f; time < Foresight; time += Step)
        {
            here += way * Speed * Step;
            rotation = Angles.Towards(rotation, Angles.Look(here - there), shot.TurnSpeed * Step);
            there += Vector3.Transform(Vector3.UnitZ, rotation) * shot.Speed * Step;
            gap = MathF.Min(gap, Vector3.Distance(there, here) + time * Ease);
        }
        return gap;
    }

    private Vector3 FindCorner(Vector3 from, Vector3 to)
    {
        Game.Current.Navigation.FindPath(from, to, _path);
        foreach (var corner in _path.Corners)
            if (Vectors.FlatDistance(corner, from) > 1)
                return corner;
        return to;
    }
}

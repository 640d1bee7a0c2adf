/*
 * Steers one flying object frame by frame until it hits or its time is up. OnFrame counts down,
 * keeps or chooses a target, and then either strikes or flies on towards the enemy or a point
 * circling the player. Body.Active is the state: OnCast turns it on, and a hit or the end of the
 * time turns it off, after which OnFrame does nothing.
 */
using Torvik.Combat;

namespace Torvik.Skills;

/// <summary>Flies round the player until it sees an enemy, and then straight at that one, once.</summary>
public sealed class Hunter : Ability
{
    private const float Speed = 13;
    private const float Quickness = 5.5f;
    private const float MostSeconds = 5;
    private const float Reach = .9f;
    private const float ChestHeight = 1.1f;
    private const float CircleHeight = 2.6f;
    private const float CircleRadius = 2.4f;

    private IDetectable? _target;
    private Vector3 _way;
    private float _left;

    /// <summary>Its number among the others: neighbours choose different enemies.</summary>
    [Runtime]
    public int Number { get; set; }

    public required GameObject Body { get; init; }

    /// <summary>Raised once a second while it flies.</summary>
    public Signal OnFly { get; } = [];
    public Signal OnHit { get; } = [];

    protected override void OnCast()
    {
        _target = null;
        _left = MostSeconds;
        // It starts forwards and upwards, and Fly bends this way towards the goal bit by bit.
        _way = (Transform.Forward + Vector3.UnitY) * Speed / 2;
        Body.Active = true;
    }

    protected override void OnFrame()
    {
        if (!Body.Active)
            return;

        var second = (int)_left;
        _left -= Time.Delta;
        if (_left <= 0)
        {
            Body.Active = false;
            return;
        }
        // The whole part of the time left drops from 5 to 4 in the first frame that takes time, so
        // the first signal comes at once.
        if ((int)_left < second)
            OnFly.Raise();

        // A target is kept while it can still be hit, even if another comes nearer; without one,
        // the search is repeated each frame.
        if (!IsThere(_target))
            _target = Choose();
        var goal = _target is { } enemy
            ? enemy.GameObject.Transform.Position + new Vector3(0, ChestHeight, 0)
            : Circle();
        var distance = goal - Transform.Position;
        if (_target is not null && distance.Length() < Reach)
            Strike();
        else
            Fly(distance);
    }

    private static bool IsThere(IDetectable? enemy) =>
        enemy is { IsDetectable: true }
        && enemy.GameObject.Exists()
        && enemy.GameObject.Get<IHealth>() is not { IsDead: true };

    private IDetectable? Choose()
    {
        var enemies = Cast.FindEnemies(Cast.Player.Transform.Position, Cast.Level.AbilityRange);
        // With 3 enemies, the hunters 0 to 4 take the enemies 0, 1, 2, 0 and 1.
        return enemies.Count > 0 ? enemies[Number % enemies.Count] : null;
    }

    private Vector3 Circle()
    {
        // At 3 radians a second a round takes about 2.1 seconds, and 1.7 radians between
        // neighbours keep them apart. The remainder is taken before the cast, because a large
        // float would lose precision.
        var (sine, cosine) = MathF.SinCos((float)(Time.Now * 3 % MathF.Tau) + Number * 1.7f);
        return Cast.Player.Transform.Position + new Vector3(cosine * CircleRadius, CircleHeight, sine * CircleRadius);
    }

    private void Fly(Vector3 distance)
    {
        // The limit of 1 matters in frames longer than about .18 seconds, where the blend would
        // shoot past the wanted way.
        _way = Vector3.Lerp(_way, distance.Normalized() * Speed, Math.Min(1, Time.Delta * Quickness));
        // The time is cut to what the distance needs at full speed, so a long frame doesn't carry
        // it past a near goal.
        Transform.Position += _way * Math.Min(Time.Delta, distance.Length() / Speed);
        if (_way.LengthSquared() > .01f)
            Transform.Rotation = Angles.Look(_way);
    }

    private void Strike()
    {
        // Each hunter of the swarm hits for itself.
        Cast.ForgetWhomItMet();
        Cast.StrikeEnemies(Transform.Position, Reach, Cast.Level.Power, push: 3);
        Body.Active = false;
        OnHit.Raise();
    }
}

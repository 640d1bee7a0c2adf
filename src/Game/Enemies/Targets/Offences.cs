using Torvik.Combat;

namespace Torvik.Enemies.Targets;

/// <summary>Tells of blows against enemies and against the rocks that they think are theirs.</summary>
public sealed class Offences
{
    private static readonly PerGame<Offences> OfGame = new(static () => new Offences());

    public static Offences Current => OfGame.Value;

    /// <summary>Raised with the enemy that was hurt, and the attacker.</summary>
    public event Action<Enemy, GameObject>? StaffHurt;

    /// <summary>Raised with the place of the rock, and the digger.</summary>
    public event Action<Vector3, GameObject>? RockStruck;

    public void Hurt(Enemy victim, HitInfo hit)
    {
        if (hit.Offender is { } offender)
            StaffHurt?.Invoke(victim, offender);
    }

    public void StrikeRock(Vector3 place, GameObject digger) => RockStruck?.Invoke(place, digger);
}

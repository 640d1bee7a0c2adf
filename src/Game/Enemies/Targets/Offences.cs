using Torvik.Combat;

namespace Torvik.Enemies.Targets;

/// <summary>What is done to enemies and to the rocks that they think are theirs, for whoever takes it personally.</summary>
public sealed class Offences
{
    private static readonly PerGame<Offences> OfGame = new(static () => new Offences());

    public static Offences Current => OfGame.Value;

    /// <summary>With whoever was hurt, and by whom.</summary>
    public event Action<Enemy, GameObject>? StaffHurt;

    /// <summary>With its place, and whoever digs.</summary>
    public event Action<Vector3, GameObject>? RockStruck;

    public void Hurt(Enemy victim, HitInfo hit)
    {
        if (hit.Offender is { } offender)
            StaffHurt?.Invoke(victim, offender);
    }

    public void StrikeRock(Vector3 place, GameObject digger) => RockStruck?.Invoke(place, digger);
}

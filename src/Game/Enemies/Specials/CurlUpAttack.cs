using Torvik.Combat;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Curls up: nothing hurts the enemy for a while, and a player who strikes it from nearby hurts himself.
/// </summary>
public sealed class CurlUpAttack : SpecialAttack
{
    /// <summary>The states of the animator in which it curls up and is curled up.</summary>
    public required string Movement { get; init; }
    public required string Curled { get; init; }

    /// <summary>Seconds into that movement when it is closed.</summary>
    public required float Lands { get; init; }

    public float Seconds { get; init; } = 2.4f;

    /// <summary>The distance within which a player who strikes it hurts himself.</summary>
    public float Reach { get; init; } = 4.5f;

    protected override IEnumerator<Wait> Perform()
    {
        yield return WindUp(Movement, Lands, Lands);
        Self.Animator.Play(Curled);
        try
        {
            Self.Health.SetInvincibility(true);
            Self.Health.HitInfoEvent += Reflect;
            yield return Wait.Seconds(Seconds);
        }
        finally
        {
            Self.Health.HitInfoEvent -= Reflect;
            Self.Health.SetInvincibility(false);
        }
    }

    private void Reflect(HitInfo hit)
    {
        if (Vectors.FlatDistance(Target.Position, Transform.Position) < Reach)
            Target.GameObject.Hit(Hit);
    }
}

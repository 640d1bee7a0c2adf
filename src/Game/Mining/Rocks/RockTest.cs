using Torvik.Combat;

namespace Torvik.Mining;

/// <summary>
/// A rock to try a pickaxe on: each blow breaks off a part, which comes back. It has no ore and never breaks.
/// </summary>
public sealed class RockTest : Component, IMineable, IDetectable
{
    private const float ReturnSeconds = .5f;
    private const float HoverSeconds = 3;

    /// <summary>The number of the part that was broken off last.</summary>
    private int _part;

    /// <summary>The parts from the foot up. The foot stays.</summary>
    public required IReadOnlyList<RockPart> Parts { get; init; }

    /// <summary>Seconds until a part comes back.</summary>
    public float RegenerateTime { get; init; } = 1.4f;

    /// <summary>Raised with the damage that a real rock would have taken.</summary>
    public event Action<int>? Struck;

    bool IDetectable.IsDetectable => true;

    event Action<IDetectable>? IDetectable.DetectionChanged
    {
        add { }
        remove { }
    }

    public bool CanBeHitFrom(Vector3 position, out float distance) =>
        RockUtility.CanBeHit(Transform, position, RockUtility.MaxHitDistance, out distance);

    public MineableHitInfo Hit(int damage)
    {
        RockParticlesSpawner.Instance?.SpawnDustParticle(Transform.Position + Vector3.UnitY, Color.White);
        RockSounds.Instance?.Break(Transform.Position);
        RockUtility.Shake(Transform);
        _part = _part > 1 ? _part - 1 : Parts.Count - 1;
        ThrowOff(Parts[_part]);
        Struck?.Invoke(damage);
        return MineableHitInfo.Empty;
    }

    protected override void OnCreate()
    {
        foreach (var part in Parts)
            part.Thrown += Hover;
    }

    /// <summary>Lets a part tremble before it comes back, wherever it is by then.</summary>
    private static void Hover(RockPart part) =>
        part.Transform.ShakeRotation(HoverSeconds, strength: 14, vibrations: 4, fadeOut: false);

    private void ThrowOff(RockPart part)
    {
        part.ThrowAway(
            RockUtility.ExplosionForce + Dice.Range(-5, 5),
            Transform.Position,
            RockUtility.ExplosionRadius,
            allowParticles: true
        );
        Later(RegenerateTime, () => part.FlyBack(ReturnSeconds));
    }
}

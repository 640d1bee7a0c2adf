using Torvik.Combat;

namespace Torvik.Mining;

/// <summary>A rock to try a pickaxe on: each blow knocks off a part, which comes back. It holds no ore and never breaks.</summary>
public sealed class RockTest : Component, IMineable, IDetectable
{
    private const float ReturnSeconds = .5f;
    private const float HoverSeconds = 3;

    /// <summary>The last one that was knocked off.</summary>
    private int _part;

    /// <summary>From the foot up. The foot stays.</summary>
    public required IReadOnlyList<RockPart> Parts { get; init; }

    /// <summary>Seconds until a part comes back.</summary>
    public float RegenerateTime { get; init; } = 1.4f;

    /// <summary>With the damage that it would do to a real one.</summary>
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

    /// <summary>Wherever it is by then, it thinks about coming back.</summary>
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

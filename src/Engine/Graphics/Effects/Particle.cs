namespace Engine;

/// <summary>
/// One live particle. Feature code may read and rewrite it through <see cref="ParticleSystem.Live"/>.
/// </summary>
public struct Particle
{
    /// <summary>The place in the world, or on the emitting object if the system is not in world space.</summary>
    public Vector3 Position;
    public Vector3 Velocity;
    public Color Color;

    /// <summary>The radius at its birth, in world units.</summary>
    public float Size;

    /// <summary>Seconds until it ends. FullLife has those with which it began.</summary>
    public float Life;
    public float FullLife;

    /// <summary>The angle in degrees, and below it the spin in degrees a second.</summary>
    public float Angle;
    public float Spin;

    /// <summary>A number of its own from 0 to 1, the same all its life.</summary>
    public float Seed;

    /// <summary>0 at its birth, 1 at its end.</summary>
    public readonly float Age => FullLife <= 0 ? 1 : 1 - Life / FullLife;
}

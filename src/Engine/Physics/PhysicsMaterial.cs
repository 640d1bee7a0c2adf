namespace Engine;

/// <summary>How a surface slides and bounces. Immutable and shared by the colliders that are made of it.</summary>
/// <param name="Friction">0 slides for ever, 1 hardly at all.</param>
/// <param name="Bounce">0 stays where it falls, 1 comes back as high as it fell.</param>
public sealed record PhysicsMaterial(string Name, float Friction = 0.5f, float Bounce = 0) : ISharedData
{
    public static readonly PhysicsMaterial Default = new("Default");
}

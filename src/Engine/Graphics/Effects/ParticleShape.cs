namespace Engine;

/// <summary>Where particles start and which way they fly, on the emitting object.</summary>
public abstract record ParticleShape
{
    internal abstract void Start(ref Chance chance, out Vector3 position, out Vector3 direction);
}

/// <summary>Particles start within a ball and fly outwards.</summary>
public sealed record Ball(float Radius = 0) : ParticleShape
{
    /// <summary>True for only the upper half of the ball.</summary>
    public bool Upwards { get; init; }

    internal override void Start(ref Chance chance, out Vector3 position, out Vector3 direction)
    {
        direction = chance.Direction();
        if (Upwards)
            direction.Y = MathF.Abs(direction.Y);
        position = direction * (Radius * MathF.Cbrt(chance.Next()));
    }
}

/// <summary>
/// Particles start on a disc round the object and fly along its forward axis, or up to an angle beside it.
/// </summary>
public sealed record Cone(float Angle = 25, float Radius = 0) : ParticleShape
{
    internal override void Start(ref Chance chance, out Vector3 position, out Vector3 direction)
    {
        var (sine, cosine) = MathF.SinCos(chance.Next() * MathF.Tau);
        var out01 = MathF.Sqrt(chance.Next());
        var side = new Vector3(cosine, sine, 0) * out01;
        position = side * Radius;
        direction = Vector3.Normalize(Vector3.UnitZ + side * MathF.Tan(Math.Clamp(Angle, 0, 89) * MathF.PI / 180));
    }
}

/// <summary>Particles start on a ring on the floor and fly outwards.</summary>
public sealed record Ring(float Radius) : ParticleShape
{
    internal override void Start(ref Chance chance, out Vector3 position, out Vector3 direction)
    {
        var (sine, cosine) = MathF.SinCos(chance.Next() * MathF.Tau);
        direction = new(cosine, 0, sine);
        position = direction * Radius;
    }
}

/// <summary>Particles start anywhere in a box and fly upwards.</summary>
public sealed record Box(Vector3 Size) : ParticleShape
{
    internal override void Start(ref Chance chance, out Vector3 position, out Vector3 direction)
    {
        position = new Vector3(chance.Next() - .5f, chance.Next() - .5f, chance.Next() - .5f) * Size;
        direction = Vector3.UnitY;
    }
}

/// <summary>Particles start on the skin of whatever a renderer shows, also while it moves.</summary>
public sealed record Skin(MeshRenderer Of) : ParticleShape
{
    /// <summary>The result is in the world.</summary>
    internal override void Start(ref Chance chance, out Vector3 position, out Vector3 direction)
    {
        position = Vector3.Zero;
        direction = Vector3.UnitY;
        if (!Of.Exists() || Of.Model?.GetIfReady(Display.Current.Detail) is not { Vertices.Length: > 0 } mesh)
            return;

        var vertex = mesh.Vertices[(int)(chance.Next() * mesh.Vertices.Length)];
        var point = vertex.Position;
        if (Of is SkinnedRenderer { Animator: { Rig: not null } animator })
            point = Vector3.Transform(point, animator.Joints[(int)(vertex.Joints & 255)]);

        // Models are built with x the other way round.
        position = Vector3.Transform(point with { X = -point.X }, Of.Transform.ToWorld);
        direction = Vector3.Normalize(position - Of.Transform.Position + new Vector3(0, .01f, 0));
    }
}

namespace Engine;

/// <summary>How a particle looks.</summary>
public abstract record ParticleLook
{
    /// <summary>How it is drawn: 1 adds light (fire, magic), 0 covers like paint (dust, smoke).</summary>
    public float Added { get; init; }

    internal abstract void Draw(
        EffectBatch batch,
        in Particle particle,
        Vector3 position,
        Vector3 velocity,
        float size,
        Color color
    );
}

/// <summary>A round spot that faces the eye.</summary>
public sealed record Puff : ParticleLook
{
    /// <summary>How sharp its edge is: 0 fades from the middle on, 1 has an edge.</summary>
    public float Hardness { get; init; }

    internal override void Draw(
        EffectBatch batch,
        in Particle particle,
        Vector3 position,
        Vector3 velocity,
        float size,
        Color color
    ) => batch.Puff(position, size, color, Added, Hardness);
}

/// <summary>A spark, drawn out along its way.</summary>
public sealed record Spark : ParticleLook
{
    public Spark() => Added = 1;

    /// <summary>The seconds of its way that it covers.</summary>
    public float Length { get; init; } = .06f;

    internal override void Draw(
        EffectBatch batch,
        in Particle particle,
        Vector3 position,
        Vector3 velocity,
        float size,
        Color color
    )
    {
        var half = velocity * (Length / 2);
        if (half.LengthSquared() < size * size)
            batch.Puff(position, size, color, Added, .5f);
        else
            batch.Streak(position - half, position + half, size, color, Added);
    }
}

/// <summary>A turning piece of a model, lit like everything else.</summary>
public sealed record Shard : ParticleLook
{
    public Model Model { get; init; } = ShardModel.Chip;
    public float Glow { get; init; } = 1;

    internal override void Draw(
        EffectBatch batch,
        in Particle particle,
        Vector3 position,
        Vector3 velocity,
        float size,
        Color color
    )
    {
        var angle = particle.Angle * MathF.PI / 180;
        var turn = Quaternion.CreateFromYawPitchRoll(angle, angle * .7f + particle.Seed * 6, particle.Seed * 20);
        var place = Matrix4x4.CreateScale(size * color.A) * Matrix4x4.CreateFromQuaternion(turn);
        place.Translation = position;
        batch.Shard(Model, place, color, Glow);
    }
}

/// <summary>A drawn picture that faces the eye.</summary>
public sealed record Picture(Sprite Sprite) : ParticleLook
{
    internal override void Draw(
        EffectBatch batch,
        in Particle particle,
        Vector3 position,
        Vector3 velocity,
        float size,
        Color color
    )
    {
        var (sine, cosine) = MathF.SinCos(particle.Angle * MathF.PI / 180);
        var x = (batch.EyeRight * cosine + batch.EyeUp * sine) * size;
        var y = (batch.EyeUp * cosine - batch.EyeRight * sine) * size * (Sprite.Size.Y / Sprite.Size.X);
        batch.Picture(Sprite, position - x - y, position + x - y, position + x + y, position - x + y, color, Added);
    }
}

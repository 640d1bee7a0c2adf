/*
 * Makes the particle systems for hits, a new one at each call. They all throw a single burst at
 * time 0 and differ in what then moves the particles. Splash and Chips fall under strong gravity
 * and bounce, while Steam, Cloud and Dust have drag and a slight negative gravity, and swell by .5
 * + age. Steam, Splash and Dust set PlaysAtOnce to false, so their user has to start them; Chips
 * and Cloud keep the default. Where the caller passes a count, MaxCount is twice that, so a second
 * burst fits in while the first still flies.
 */
namespace Torvik.Content.Combat;

/// <summary>Particles that fly about where something has hit.</summary>
internal static class Bursts
{
    /// <summary>
    /// The radius widens the ball in which the puffs start, to 1.2 for a radius of 2. Count, speed
    /// and size stay the same, so a large radius gives thinner steam. Gravity has the opposite sign
    /// from Splash, which makes the puffs rise, while the drag of 3 slows them. MaxCount is fixed
    /// here because the burst is: 40 holds two bursts of 16 and leaves 8 to spare.
    /// </summary>
    public static ParticleSystem Steam(float radius) =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 16)],
            Duration = .1f,
            Shape = new Ball(radius * .6f) { Upwards = true },
            Lifetime = (.5f, 1.1f),
            Speed = (1.5f, 4),
            Drag = 3,
            Gravity = -3,
            Size = (.5f, 1),
            SizeOverLife = static age => .5f + age,
            Color = Color.Hex(0xF4FBFF).WithAlpha(.55f),
            MaxCount = 40,
        };

    /// <summary>Drops, splinters or sparks that jump up and fall.</summary>
    public static ParticleSystem Splash(Color color, Color other, int count, float speed, ParticleLook look) =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, count)],
            Duration = .1f,
            Shape = new Ball(.4f) { Upwards = true },
            Lifetime = (.35f, .8f),
            Speed = (speed * .4f, speed),
            Gravity = 15,
            Bounce = .3f,
            Size = (.08f, .2f),
            Spin = (-600, 600),
            Color = color,
            OtherColor = other,
            Look = look,
            MaxCount = count * 2,
        };

    /// <summary>Pieces of the thing that was struck, all at once.</summary>
    public static ParticleSystem Chips(
        int count,
        ParticleShape shape,
        Between speed,
        Color one,
        Color other,
        Shard look,
        Between? size = null,
        Between? lifetime = null
    ) =>
        new()
        {
            Bursts = [new(0, count)],
            Duration = .1f,
            Shape = shape,
            Lifetime = lifetime ?? (.5f, 1),
            Speed = speed,
            Gravity = 20,
            Bounce = .25f,
            Size = size ?? (.08f, .22f),
            Spin = (-500, 500),
            Color = one,
            OtherColor = other,
            Look = look,
            MaxCount = count * 2,
        };

    /// <summary>Dust, mist or foam that rolls outwards and thins.</summary>
    /// <param name="drag">How soon it loses its speed.</param>
    public static ParticleSystem Cloud(
        int count,
        ParticleShape shape,
        Between speed,
        Between size,
        Color color,
        Color? other = null,
        float drag = 3,
        float hardness = .3f
    ) =>
        new()
        {
            Bursts = [new(0, count)],
            Duration = .1f,
            Shape = shape,
            Lifetime = (.45f, .9f),
            Speed = speed,
            Drag = drag,
            Gravity = -1,
            Size = size,
            SizeOverLife = static age => .5f + age,
            Color = color,
            OtherColor = other,
            Look = new Puff { Hardness = hardness },
            MaxCount = count * 2,
        };

    /// <summary>Dust along the floor, as far as that radius.</summary>
    public static ParticleSystem Dust(float radius, int count) =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, count)],
            Duration = .1f,
            Shape = new Ring(.8f),
            Lifetime = .6f,
            Speed = (radius * .9f, radius * 1.8f),
            Drag = 1.5f,
            Gravity = -.6f,
            Size = (.5f, .9f),
            SizeOverLife = static age => .5f + age,
            Color = Color.Hex(0xC9B49A).WithAlpha(.5f),
            MaxCount = count * 2,
        };
}

/*
 * Builds loose parts and particle effects for a building that is hit and falls, and leaves it to
 * the caller to set them going. Smoke comes switched off and runs once its object is turned on,
 * while the blast, cloud, pages and coins have PlaysAtOnce off and wait to be played. Trembling
 * works out a whole movement beforehand, as keys on a track. Pages and Coins both go through
 * Fountain and differ in model, speed and fall.
 */
using Torvik.Content.Models;

namespace Torvik.Content.Matches;

/// <summary>Effects of a besieged building: parts of it tremble, smoke, burst and fly about.</summary>
internal static class BesiegedParts
{
    private static readonly Color Soot = Color.Hex(0x3B3548);

    /// <summary>A receipt, or a page of a cookery book.</summary>
    private static readonly Model Page = Modeller.Make(
        static () => Shape.Cube(.34f, .02f, .8f, Paints.Paper, 0),
        Shading.None,
        "Loose page"
    );

    private static readonly Model Coin = Modeller.Make(
        static () => Shape.Lathe(7, Paints.Gold, (.3f, -.05f), (.3f, .05f)),
        Shading.None,
        "Loose coin"
    );

    public static GameObject Piece(string name, Model model, Vector3 at) =>
        new(name, at) { new MeshRenderer { Model = model } };

    /// <summary>
    /// Hands back the same object, so that it can be switched off in the middle of an expression.
    /// </summary>
    public static GameObject Off(this GameObject thing)
    {
        thing.Active = false;
        return thing;
    }

    /// <summary>Trembles more and more, until it bursts.</summary>
    public static TransformTrack Trembling(string name, GameObject thing, double until)
    {
        const double Beat = .07;

        var track = new TransformTrack(name, thing);
        // Every key adds to the place read here, so the thing must already stand where it belongs
        // when the track is made.
        var place = thing.Transform.LocalPosition;
        var side = 1;
        for (var at = Beat; at < until; at += Beat)
        {
            // Strength climbs towards 1, and its square keeps the lift small at first. With until
            // at 1.4, the key at .7 has strength .5: a lift of .075 and a tilt of 3 degrees about
            // z, to the other side than the key before. If until is .07 or less there are no keys,
            // and no last key puts the thing back.
            var strength = (float)(at / until);
            side = -side;
            track.Add(
                at,
                place + new Vector3(0, strength * strength * .3f, 0),
                new(0, side * 3 * strength, side * 6 * strength)
            );
        }
        return track;
    }

    public static GameObject Smoke(Vector3 at) =>
        new("Smoke", at, active: false)
        {
            new ParticleSystem
            {
                // Nine puffs a second, living 2.6 seconds at the longest, make about 23 at once,
                // which fits under MaxCount.
                Loops = true,
                Rate = 9,
                Prewarm = 1,
                Shape = new Box(new(2.4f, .2f, 1)),
                Lifetime = (1.4f, 2.6f),
                Speed = (.3f, .8f),
                Gravity = -1.6f,
                Size = (.9f, 1.5f),
                SizeOverLife = static age => .5f + age * 1.2f,
                Color = Soot.WithAlpha(.4f),
                MaxCount = 30,
            },
        };

    /// <summary>Light and soot in all directions, for a moment.</summary>
    public static ParticleSystem Blast(Color light) =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 3)],
            Duration = .1f,
            Lifetime = (.25f, .5f),
            Speed = 0,
            Size = (4, 6.5f),
            SizeOverLife = static age => .4f + MathF.Sqrt(age),
            Color = light.WithAlpha(.8f),
            Look = new Puff { Added = 1 },
            MaxCount = 6,
        };

    public static GameObject Cloud() => Cloud(Soot);

    public static GameObject Cloud(Color color) =>
        new("Cloud")
        {
            new ParticleSystem
            {
                PlaysAtOnce = false,
                Bursts = [new(0, 34)],
                Duration = .1f,
                Shape = new Ring(1.4f),
                Lifetime = (.9f, 1.9f),
                Speed = (3, 7),
                Drag = 3.4f,
                Gravity = -.9f,
                Size = (.8f, 1.5f),
                SizeOverLife = static age => .5f + age,
                Color = color.WithAlpha(.6f),
                MaxCount = 40,
            },
        };

    public static GameObject Pages(int count) =>
        Fountain("Pages", Page, count, (6, 13), gravity: 5, drag: 1.5f, size: (.5f, .8f));

    public static GameObject Coins(int count) =>
        Fountain("Coins", Coin, count, (6, 11), gravity: 17, drag: 0, size: (.5f, .8f));

    private static GameObject Fountain(
        string name,
        Model model,
        int count,
        Between speed,
        float gravity,
        float drag,
        Between size
    ) =>
        new(name, turn: new(-90, 0, 0))
        {
            new ParticleSystem
            {
                // Both bursts must fall within Duration. A count of 5 throws 5 and then 2, as the
                // half is rounded down; that is 7 in all, under the MaxCount of 10.
                PlaysAtOnce = false,
                Bursts = [new(0, count), new(.18f, count / 2)],
                Duration = .4f,
                Shape = new Cone(38, .7f),
                Lifetime = (1.8f, 3.2f),
                Speed = speed,
                Gravity = gravity,
                Drag = drag,
                Bounce = .35f,
                Spin = (-420, 420),
                Size = size,
                Look = new Shard { Model = model, Glow = .25f },
                MaxCount = count * 2,
            },
        };
}

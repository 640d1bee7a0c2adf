/*
 * Models the frozen office furniture out of simple shapes, one builder for each piece, handed to
 * Modeller when the class is initialised. A builder starts with one shape, adds others at offsets
 * from the floor under the piece, with y upwards and the front towards positive z, and returns the
 * sum. What looks irregular comes from seeds and from Noise.Hash with fixed arguments. StoveFire
 * is a model of its own, placed to fit the door that BuildStove makes, so the two have to change
 * together.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Bosses;

/// <summary>The furniture of the office from the time before the heating was discussed.</summary>
[Content]
public static class ColdOffice
{
    /// <summary>
    /// Must stay above the models: static initialisers run from top to bottom, and a builder called
    /// during one of them would find this colour still at its default if it stood further down.
    /// </summary>
    internal static readonly Color Enamel = Color.Hex(0xE9F2FA);

    /// <summary>Desks as their owners left them. Somebody went to ask about the heating.</summary>
    public static IReadOnlyList<Model> Desks { get; } =
    [.. Enumerable.Range(0, 2).Select(seed => Modeller.Make(() => BuildDesk(seed), name: $"Frozen desk {seed}"))];

    public static Model Radiator { get; } = Modeller.Make(BuildRadiator);

    /// <summary>A plinth for the museum. Its plate is still blank.</summary>
    public static Model Plinth { get; } = Modeller.Make(BuildPlinth);

    /// <summary>The stove, the only thing on this floor that could help.</summary>
    public static Model Stove { get; } = Modeller.Make(BuildStove);

    /// <summary>The fire behind the stove's door, once she is beaten.</summary>
    public static Model StoveFire { get; } = Modeller.Make(BuildStoveFire, Shading.None);

    /// <summary>
    /// Seed 0 puts the lamp at -.66 and the mittens at .01 and .35; seed 1 puts the lamp at .62 and
    /// the mittens at -.37 and -.03. Lamp and mittens move in opposite directions, so they keep
    /// clear of each other.
    /// </summary>
    private static Geometry BuildDesk(int seed)
    {
        var desk = Plank(2.1f, .12f, 1.05f, seed, .03f).Move(0, .86f, 0);
        foreach (var side in Side.Both)
            desk.Add(Plank(.50f, .82f, .90f, seed + 2), side.Sign * .74f, .41f, 0);
        for (var drawer = 0; drawer < 2; drawer++)
            desk.AddFine(Cube(.16f, .04f, .05f, Paints.IronHigh, 0), .74f, .30f + drawer * .32f, .47f);
        desk.Add(Blob(.98f, .10f, .50f, Rime.Snow, .6f, 12, 5).Flat(), .04f, .93f, -.04f);
        for (var i = 0; i < 9; i++)
        {
            var length = .14f + .28f * Noise.Hash(i, seed, 6);
            desk.Add(Lathe(4, Rime.IceHigh, (0, -length), (.045f, 0)).Glow(.12f), (i - 4) * .24f, .84f, .52f);
        }
        var lamp = Tube(
            5,
            Paints.Iron,
            (new(0, 0, 0), .03f),
            (new(0, .42f, -.06f), .026f),
            (new(.02f, .58f, .14f), .026f)
        );
        lamp.Add(Lathe(8, Rime.Wool, (.20f, -.12f), (.07f, .06f)).Turn(-24, 0, 0), .02f, .56f, .20f);
        lamp.Add(Lathe(4, Rime.IceHigh, (0, -.34f), (.05f, 0)).Glow(.12f), .02f, .46f, .26f);
        desk.Add(lamp, seed == 0 ? -.66f : .62f, .96f, -.12f);
        foreach (var side in Side.Both)
            desk.Add(
                RimeThings.Mitten().Scale(side.Sign, 1, 1).Turn(-78, side.Sign * 14, 0),
                side.Sign * .17f + (seed == 0 ? .18f : -.2f),
                1.04f,
                .18f
            );
        return desk;
    }

    private static Geometry BuildRadiator()
    {
        const int Ribs = 8;
        var radiator = new Geometry();
        for (var i = 0; i < Ribs; i++)
        {
            var rib = Blob(.105f, .56f, .17f, Enamel, .45f, 8, 6).Gradient(-.5f, .5f, Rime.Ice, Rime.Snow, .7f);
            // The division by 2f matters: the ribs run evenly from -.7875 to .7875, while 7 / 2 in
            // whole numbers would be 3 and push them all to one side.
            radiator.Add(rib, (i - (Ribs - 1) / 2f) * .225f, .72f, 0);
        }
        foreach (var height in (float[])[.34f, 1.08f])
            radiator.Add(Lathe(7, Enamel.Times(.85f), (.065f, -.98f), (.065f, .98f)).Turn(0, 0, 90), 0, height, 0);
        foreach (var side in Side.Both)
            radiator.Add(Cube(.10f, .24f, .30f, Paints.Iron, .02f), side.Sign * .68f, .11f, 0);
        radiator.Add(Blob(.92f, .09f, .20f, Rime.Snow, .6f, 10, 5).Flat(), 0, 1.28f, 0);
        radiator.Add(QueuePosts.BuildRing(.13f, .03f, Rime.Wool).Turn(0, 90, 0), -1.06f, 1.08f, 0);
        for (var i = 0; i < 6; i++)
            radiator.AddFine(
                Lathe(4, Rime.IceHigh, (0, -.2f - .2f * Noise.Hash(i, 8)), (.04f, 0)),
                (i - 2.5f) * .28f,
                .34f,
                .13f
            );
        return radiator;
    }

    private static Geometry BuildPlinth()
    {
        // Each block sinks .02 into the one below, so that no gap shows: the foot ends at .16 and
        // the middle begins at .14, the middle ends at .54 and the top begins at .52.
        var plinth = Cube(1.30f, .16f, 1.30f, Rime.Ice.Times(.82f), .03f).Move(0, .08f, 0);
        plinth.Add(Cube(1.06f, .40f, 1.06f, Enamel, .04f), 0, .34f, 0);
        plinth.Add(Cube(1.22f, .12f, 1.22f, Rime.Snow, .03f), 0, .58f, 0);
        plinth.Add(Cube(.62f, .20f, .03f, Paints.Gold, .006f), 0, .34f, .54f);
        foreach (var height in (float[])[.30f, .37f])
            plinth.AddFine(Cube(.44f, .022f, .012f, Paints.Ink, 0), 0, height, .56f);
        return plinth.Gloss(.5f);
    }

    private static Geometry BuildStove()
    {
        var stove = Lathe(12, Rime.Wool, (.60f, .30f), (.66f, .36f), (.66f, 1.5f), (.52f, 1.66f), (.18f, 1.74f))
            .Smooth(35);
        stove.Add(Lathe(8, Paints.Iron, (.16f, 1.7f), (.16f, 2.9f), (.24f, 2.94f), (.24f, 3.1f)));
        foreach (var height in (float[])[.40f, 1.46f])
            stove.Add(Lathe(12, Paints.IronLow, (.69f, height - .05f), (.69f, height + .05f)));
        stove.Add(Cube(.72f, .58f, .16f, Paints.IronLow, .03f), 0, .88f, .60f);
        stove.Add(Cube(.56f, .42f, .04f, Paints.Ink, 0), 0, .88f, .67f);
        for (var i = 0; i < 3; i++)
        {
            // The half step gives 60, 180 and 300 degrees: one leg straight behind and two towards
            // the front, where the door is.
            var (sine, cosine) = MathF.SinCos((i + .5f) / 3 * MathF.Tau);
            stove.Add(Lathe(6, Paints.Iron, (.12f, 0), (.08f, .34f)), sine * .46f, 0, cosine * .46f);
            stove.AddFine(Lathe(4, Rime.IceHigh, (0, -.34f), (.05f, 0)).Glow(.12f), (i - 1) * .2f, .62f, .70f);
        }
        stove.Add(Blob(.50f, .09f, .50f, Rime.Snow, .7f, 10, 5).Flat(), 0, 1.70f, 0);
        // "Off", in three languages and by order.
        return stove.Add(Cube(.44f, .28f, .02f, Paints.Paper, 0).Turn(-6, 0, 7), .04f, 1.28f, .68f);
    }

    private static Geometry BuildStoveFire()
    {
        var fire = Cube(.56f, .42f, .05f, Paints.Flame, 0)
            .Gradient(-.2f, .2f, Paints.FlameHigh, Color.Hex(0xFF5A1E))
            .Glow(1);
        for (var bar = -1; bar <= 1; bar++)
            fire.Add(Cube(.045f, .42f, .04f, Paints.Ink, 0), bar * .15f, 0, .03f);
        // The move comes last, so the gradient's limits are measured from the fire's own middle.
        // Its front then lies at .705, just before the door's ink panel of the same size, which
        // ends at .69, and so covers it.
        return fire.Move(0, .88f, .68f);
    }
}

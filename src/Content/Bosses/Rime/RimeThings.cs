/*
 * Makes the models for the boss's icicle, frost wave, mittens and thawed figure out of simple
 * turned, rounded and boxed shapes. Each model property passes its private builder to
 * Modeller.Make. The thermometer and the single mitten stay plain geometry that a caller can
 * place. Mitten serves both the pair on the ice and the hands round the cup, so a change to its
 * shape or direction shows in both.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>What Madam Rime carries, drops and leaves behind.</summary>
[Content]
public static class RimeThings
{
    /// <summary>Metres from the grip to the middle of the bulb.</summary>
    internal const float BulbHeight = 1.20f;

    /// <summary>An icicle with its tip at the origin.</summary>
    public static Model Icicle { get; } = Modeller.Make(BuildIcicle, Shading.Part);

    /// <summary>A wave that froze on its way and goes on all the same. It moves along its front.</summary>
    public static Model Wave { get; } = Modeller.Make(BuildWave, Shading.Part);

    /// <summary>All that is left of her on the ice.</summary>
    public static Model Mittens { get; } = Modeller.Make(BuildMittens);

    /// <summary>Madam Rime out of the ice, in a blanket, with something hot. She will deny it.</summary>
    public static Model Thawed { get; } = Modeller.Make(BuildThawed);

    /// <summary>The grip at the origin, the bulb above. It has never shown anything over nought.</summary>
    internal static Geometry BuildThermometer()
    {
        var thermometer = Lathe(8, Paints.IronHigh, (.012f, -1.02f), (.05f, -.86f), (.055f, 0), (.08f, .03f));
        // Each layer is deeper than the one before, .06, .08 and then .10, so the tube shows on
        // both faces of the board and the column on both faces of the tube.
        thermometer.Add(Cube(.26f, .96f, .06f, ColdOffice.Enamel, .02f), 0, .48f, 0);
        thermometer.Add(Cube(.07f, .86f, .08f, Rime.IceLow.Times(.6f), 0), 0, .50f, 0);
        thermometer.Add(Cube(.07f, .24f, .10f, Rime.Wool, 0).Glow(.4f), 0, .16f, 0);
        thermometer.Add(Lathe(8, Paints.IronHigh, (.10f, .92f), (.12f, 1.02f)));
        // Six marks run from .14 to .84 in steps of .14. At .032 they lie just outside the board's
        // half depth of .03, once on each face.
        for (var line = 0; line < 6; line++)
            foreach (var face in (float[])[-1, 1])
                thermometer.AddFine(Cube(.06f, .018f, .012f, Paints.Ink, 0), .085f, .14f + line * .14f, face * .032f);
        thermometer.Add(Ball(.19f, Color.Hex(0x6FE0FF), 2).Glow(.85f), 0, BulbHeight, 0);
        for (var i = 0; i < 5; i++)
        {
            // A fifth of a circle is 72 degrees, the same step as in the turn below, so each claw
            // leans along the line of its own offset. Change the number of claws in both places.
            var (sine, cosine) = MathF.SinCos(i / 5f * MathF.Tau);
            var claw = Lathe(4, Rime.IceHigh, (.045f, 0), (.05f, .10f), (0, .34f)).Gloss(1);
            thermometer.Add(claw.Turn(22, i * 72, 0), sine * .12f, 1.0f, cosine * .12f);
        }
        return thermometer;
    }

    /// <summary>The palm looks to +z; the thumb is at +x, the wrist below.</summary>
    internal static Geometry Mitten()
    {
        var mitten = Blob(.13f, .18f, .075f, Rime.Wool, .75f, 9, 6);
        // The thumb sits on one side only. Callers mirror the mitten with a negative x scale to
        // get the other hand.
        mitten.Add(Blob(.05f, .095f, .05f, Rime.Wool, .8f, 7, 4).Turn(0, 0, -38), .14f, -.02f, 0);
        return mitten.Add(Cube(.22f, .09f, .16f, Rime.Snow, .02f), 0, -.19f, 0);
    }

    private static Geometry BuildIcicle()
    {
        const float Length = 2.3f;
        var icicle = Lathe(
            7,
            Rime.Ice,
            (0, 0),
            (.12f, .5f),
            (.22f, 1.2f),
            (.36f, 1.9f),
            (.30f, Length),
            (0, Length + .04f)
        );
        for (var i = 0; i < 4; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 1.7f);
            // A hash of 0 starts this side spike at .7, a hash of 1 at 1.05. The ring .45 higher
            // then stays below the top at Length, so the profile keeps rising.
            var from = .7f + .35f * Noise.Hash(i, 3);
            icicle.Add(
                Lathe(5, Rime.Ice, (0, from), (.09f, from + .45f), (.16f, Length)),
                sine * .24f,
                0,
                cosine * .24f
            );
        }
        // The finish comes after the side spikes are in, so that one gradient runs through the
        // whole cluster.
        return icicle.Gradient(0, Length, Rime.IceHigh, Rime.IceLow).Jitter(.06f).Gloss(1).Glow(.18f);
    }

    private static Geometry BuildWave()
    {
        const int Spikes = 11;
        var wave = new Geometry();
        var ridge = new (Vector3, float)[Spikes];
        for (var i = 0; i < Spikes; i++)
        {
            // Runs from -1 at the first spike through 0 at the sixth to 1 at the last. Squared
            // below, it bends the front: the middle is at z .5, the ends at -.3.
            var side = i * 2f / (Spikes - 1) - 1;
            var place = new Vector3(side * 1.5f, 0, .5f - side * side * .8f);
            // Odd spikes are cut to .72, which makes the crest uneven. The middle one, number 5,
            // is 1.7 × .72 = 1.22 high; the two ends are .8.
            var height = (1.7f - side * side * .9f) * (i % 2 == 0 ? 1 : .72f);
            var spike = Lathe(5, Rime.Ice, (.24f, 0), (.19f, height * .4f), (0, height));
            spike.Gradient(0, height * .8f, IceRink.DeepIce, Rime.IceHigh);
            // The feet go .1 below the line of the ridge, so the tube covers them. The first turn
            // leans the spike, the second fans it outwards by up to 34 degrees.
            wave.Add(spike.Turn(i % 2 == 0 ? 6 : 24, 0, 0).Turn(0, side * 34, 0), place - new Vector3(0, .1f, 0));
            ridge[i] = (place, .2f - .14f * side * side);
        }
        return wave.Add(Tube(6, Rime.IceHigh, ridge).Flat()).Gloss(1).Glow(.25f);
    }

    private static Geometry BuildMittens()
    {
        var mittens = new Geometry();
        foreach (var side in Side.Both)
            mittens.Add(
                Mitten().Scale(1.9f * side.Sign, 1.9f, 1.9f).Turn(-84, side.Sign * 24, 0),
                side.Sign * .36f,
                .14f,
                side.Sign * .05f
            );
        // The cord starts and ends at x -.36 and .36, the same as the middles of the mittens.
        return mittens.Add(
            Tube(
                4,
                Rime.Wool.Times(.8f),
                (new(-.36f, .1f, .40f), .02f),
                (new(-.1f, .03f, .72f), .02f),
                (new(.2f, .03f, .6f), .02f),
                (new(.36f, .1f, .40f), .02f)
            )
        );
    }

    private static Geometry BuildThawed()
    {
        var stripe = Color.Hex(0xF0D9B0);
        (float, float)[] profile =
        [
            (.58f, 0),
            (.66f, .12f),
            (.645f, .22f),
            (.62f, .32f),
            (.54f, .6f),
            (.42f, .92f),
            (.20f, 1.10f),
        ];
        var blanket = Lathe(11, Rime.Wool, profile).Scale(1, 1, .92f).Rough(.06f, 2.4f, 3).Smooth(40);
        // Colours whole faces by the height of their middle, so the stripe has hard edges: the two
        // bands between .12 and .32 get it. This must come before the hands and feet are added, or
        // it would repaint them too.
        blanket.Each(face => Array.Fill(face.Colors, blanket.Middle(face).Y is > .12f and < .4f ? stripe : Rime.Wool));
        foreach (var side in Side.Both)
        {
            blanket.Add(Mitten().Scale(side.Sign, 1, 1).Turn(-16, side.Sign * -50, 0), side.Sign * .15f, .62f, .58f);
            blanket.Add(Blob(.15f, .09f, .22f, ColdOffice.Enamel, .7f, 9, 5), side.Sign * .22f, .08f, .66f);
        }
        // The drink ends at .182, a hair above the cup's top at .18, so that it is not hidden.
        var cup = Lathe(9, Paints.Paper, (.09f, 0), (.115f, .18f))
            .Add(Lathe(9, Color.Hex(0x8A4A22), (.105f, .175f), (0, .182f)));
        blanket.Add(cup, 0, .58f, .64f);
        return blanket.Add(Rime.BuildHead().Scale(1.3f).Turn(8, 0, 0), 0, .98f, .04f);
    }
}

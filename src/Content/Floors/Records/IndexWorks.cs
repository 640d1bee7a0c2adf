using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>The pieces of the machines that keep the Hall of Records in order.</summary>
[Content]
public static class IndexWorks
{
    private static readonly Color Wood = Records.Oak;
    private static readonly Color Brass = Color.Hex(0xC99A3E);
    private static readonly Color Shade = Color.Hex(0x2F7A5C);

    /// <summary>2 metres of the index, with drawers on both sides, on rollers. As high as a digger's chest.</summary>
    public static IReadOnlyList<Model> Cabinets { get; } =
    [.. Enumerable.Range(0, 3).Select(seed => Modeller.Make(() => BuildCabinet(seed), name: $"Index cabinet {seed}"))];

    /// <summary>A candle that stands on a cabinet, at <see cref="OnCabinet"/>.</summary>
    public static Model Candle { get; } = Modeller.Make(BuildCandle, Shading.Part);
    public static Vector3 OnCabinet { get; } = WorldScale.ToObject(new(0, 1.32f, 0));

    /// <summary>2 metres of the rails on which the index turns.</summary>
    public static Model Track { get; } = Modeller.Make(BuildTrack, Shading.None);

    /// <summary>The post beside a gap in the index; its lamp takes the tint.</summary>
    public static Model GatePost { get; } = Modeller.Make(BuildGatePost);

    /// <summary>2 metres of the innermost ring: a letter let into the floor.</summary>
    public static IReadOnlyList<Model> Letters { get; } =
    [
        .. Enumerable
            .Range(0, 2)
            .Select(seed => Modeller.Make(() => BuildLetter(seed), Shading.None, $"Index letter {seed}")),
    ];

    /// <summary>The rail of the ladder, 5 metres long, 2.9 metres up.</summary>
    public static Model LadderRail { get; } = Modeller.Make(BuildLadderRail, Shading.Part);

    /// <summary>A ladder that leans at the rail and rolls along x.</summary>
    public static Model Ladder { get; } = Modeller.Make(BuildLadder);

    /// <summary>The foot of a reading lamp, with the book that it is reading.</summary>
    public static Model LampFoot { get; } = Modeller.Make(BuildLampFoot);

    /// <summary>
    /// The lamp's head. It turns about y and x at <see cref="LampHeadPlace"/>, and shoots out of its front.
    /// </summary>
    public static Model LampHead { get; } = Modeller.Make(BuildLampHead, Shading.Part);
    public static Vector3 LampHeadPlace { get; } = WorldScale.ToObject(new(0, 1.9f, 0));

    /// <summary>The bulb in the head, at <see cref="LampBulbPlace"/>: swells before it shoots.</summary>
    public static Model LampBulb { get; } = Modeller.Make(() => Ball(.17f, Paints.WindowLight).Glow(1), Shading.None);
    public static Vector3 LampBulbPlace { get; } = WorldScale.ToObject(new(0, 0, .42f));

    private static Geometry BuildCabinet(int seed)
    {
        const int Columns = 4;
        const int Rows = 3;
        const float Height = 1.2f;

        var wood = Wood.Times(.9f + .1f * seed);
        var cabinet = Cube(1.96f, Height, .66f, wood.Times(.62f), .02f).Move(0, Height / 2 + .08f, 0);
        // Neighbours overlap at the ring's inner side, so no two have the same height.
        cabinet.Add(Cube(2.04f, .08f, .8f, wood.Times(1.25f), .02f), 0, Height + .1f + seed * .003f, 0);
        foreach (var side in Side.Both)
        {
            var front = new Geometry();
            for (var i = 0; i < Columns * Rows; i++)
            {
                var (column, row) = (i % Columns, i / Columns);
                var isOpen = Noise.Hash(i, seed, (int)side.Sign + 2) > .9f;
                var color = wood.Times(.88f + .24f * Noise.Hash(i, seed));
                front.Add(
                    Records.Drawer(.44f, .34f, color),
                    (column - 1.5f) * .48f,
                    .3f + row * .38f,
                    isOpen ? .58f : .34f
                );
                if (isOpen)
                    front.Add(Cube(.38f, .26f, .26f, Paints.Paper, 0), (column - 1.5f) * .48f, .3f + row * .38f, .44f);
            }
            cabinet.Add(front.Turn(0, side.Sign > 0 ? 0 : 180, 0));
            cabinet.AddFine(Lathe(7, Brass, (.12f, -.05f), (.12f, .05f)).Turn(0, 0, 90), side.Sign * .8f, .1f, 0);
        }
        // The letters stand up like tabs.
        for (var i = 0; i < 3; i++)
            cabinet.Add(
                Cube(.3f, .16f, .05f, i == seed ? Records.Tape : Paints.Paper, 0),
                (i - 1) * .6f,
                Height + .2f,
                .22f
            );
        return cabinet;
    }

    private static Geometry BuildCandle()
    {
        var candle = Lathe(8, Color.Hex(0xF1DFC0), (.17f, -.02f), (.11f, .04f), (.1f, .34f), (.06f, .32f))
            .Gradient(0, .34f, Color.Hex(0xC99E76), Color.Hex(0xFFEBC4))
            .Glow(.12f);
        return candle.Add(
            Lathe(6, Paints.FlameHigh, (.03f, 0), (.065f, .07f), (.04f, .16f), (0, .28f)).Glow(1),
            0,
            .34f,
            0
        );
    }

    private static Geometry BuildTrack()
    {
        var track = new Geometry();
        foreach (var side in Side.Both)
            track.Add(Cube(2.06f, .05f, .08f, Brass.Times(.7f), 0), 0, .02f, side.Sign * .24f);
        return track.Add(Cube(2.02f, .03f, .84f, Wood.Times(.45f), 0), 0, .005f, 0).Drop((_, normal) => normal.Y < .5f);
    }

    private static Geometry BuildGatePost()
    {
        var post = Cube(.56f, .3f, .56f, Wood.Times(.6f), .04f)
            .Move(0, .15f, 0)
            .Add(Cube(.4f, 1.6f, .4f, Wood, .04f), 0, 1.1f, 0);
        post.Add(Cube(.56f, .14f, .56f, Wood.Times(1.25f), .03f), 0, 1.95f, 0);
        post.Add(Cube(.3f, .42f, .04f, Paints.Paper, 0), 0, 1.4f, .21f)
            .Add(Cube(.16f, .05f, .05f, Records.Tape, 0), 0, 1.46f, .22f);
        return post.Add(Lathe(7, Brass, (.12f, 0), (.2f, .08f)), 0, 2.02f, 0)
            .Add(
                Lathe(7, ColorMath.Grey(.95f), (.18f, 0), (.24f, .22f), (.1f, .42f), (0, .46f)).Tint().Glow(1),
                0,
                2.1f,
                0
            );
    }

    private static Geometry BuildLetter(int seed)
    {
        var color = seed == 0 ? Wood.Times(.55f) : Wood.Times(.78f);
        var plate = Cube(1.92f, .04f, 1.3f, color, 0).Move(0, .01f, 0);
        plate
            .Add(Cube(1.92f, .03f, .07f, Brass.Times(.9f), 0), 0, .025f, .62f)
            .Add(Cube(1.92f, .03f, .07f, Brass.Times(.9f), 0), 0, .025f, -.62f);
        // Some letter or other: from here nobody can tell.
        plate.Add(Cube(.13f, .03f, .72f, Brass, 0).Turn(0, seed * 18, 0), -.2f, .03f, 0);
        plate.Add(Cube(.13f, .03f, .72f, Brass, 0).Turn(0, seed * -18, 0), .2f, .03f, 0);
        plate.Add(Cube(.42f, .03f, .12f, Brass, 0), 0, .03f, seed * .1f);
        return plate.Drop((_, normal) => normal.Y < .5f);
    }

    private static Geometry BuildLadderRail()
    {
        var rail = Bar(new(-2.5f, 2.9f, .1f), new(2.5f, 2.9f, .1f), .05f, Brass, 6);
        foreach (var x in (float[])[-2.4f, -.8f, .8f, 2.4f])
            rail.Add(Bar(new(x, 2.9f, .1f), new(x, 2.8f, -.3f), .04f, Brass, 4));
        return rail;
    }

    private static Geometry BuildLadder()
    {
        const int Rungs = 8;
        const float Lean = -14;

        var ladder = new Geometry();
        foreach (var side in Side.Both)
        {
            ladder.Add(Plank(.1f, 3.1f, .12f, 2, .02f), side.Sign * .36f, 1.62f, 0);
            ladder.Add(Lathe(9, Brass, (.13f, -.05f), (.13f, .05f)).Turn(0, 0, 90), side.Sign * .36f, .12f, 0);
            ladder.Add(Cube(.1f, .1f, .26f, Brass, 0), side.Sign * .36f, 3.06f, -.1f);
        }
        for (var rung = 0; rung < Rungs; rung++)
            ladder.Add(Plank(.68f, .07f, .16f, rung + 4), 0, .42f + rung * .36f, .02f);
        return ladder.Turn(Lean, 0, 0).Move(0, 0, .86f);
    }

    private static Geometry BuildLampFoot()
    {
        var foot = Lathe(10, Brass, (.36f, 0), (.36f, .08f), (.1f, .18f), (.07f, .3f), (.07f, 1.8f), (.14f, 1.86f))
            .Gloss(.6f);
        var book = Cube(.8f, .05f, .54f, Records.Tape.Times(.75f), 0);
        foreach (var side in Side.Both)
            book.Add(Cube(.37f, .05f, .48f, Paints.Paper, 0), side.Sign * .19f, .04f, 0);
        return foot.Add(book.Turn(28, 0, 0), 0, .95f, .44f).Add(Bar(new(0, .8f, 0), new(0, .9f, .4f), .04f, Brass));
    }

    private static Geometry BuildLampHead()
    {
        var head = Hoop(10, Shade, (.14f, -.2f), (.24f, -.08f), (.42f, .4f), (.46f, .42f), (.36f, .36f), (.16f, -.06f))
            .Turn(90, 0, 0)
            .Gloss(.7f);
        head.Add(Lathe(8, Brass, (.16f, -.3f), (.16f, -.16f), (.08f, -.1f)).Turn(90, 0, 0));
        // Reading glasses, pushed up.
        foreach (var side in Side.Both)
            head.Add(
                Hoop(8, Brass, (.09f, 0), (.12f, 0), (.12f, .03f), (.09f, .03f)).Turn(60, 0, 0),
                side.Sign * .14f,
                .42f,
                .16f
            );
        return head.Add(Bar(new(0, -.02f, 0), new(0, .02f, 0), .1f, Brass));
    }
}

/*
 * Models the market's furniture, from the garland and the fountain to the posts of the two elites.
 * Each public model hands its own Build method to Modeller.Make, and these methods don't depend on
 * each other. They put together solids that are mostly centred on their own middle, so many
 * heights are half a size plus whatever lies below. Geometry changes in place: glow, gloss, tint
 * or a turn reaches only what has been added up to then, and so the order of calls matters.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Matches;

/// <summary>The things that stand on the market when everybody has gone home.</summary>
[Content]
public static class MarketProps
{
    /// <summary>
    /// Shared by the balustrade and the basin. It stays above the models, whose initialisers may
    /// already need it.
    /// </summary>
    private static readonly Color Stone = Color.Hex(0x9A93AA);

    /// <summary>A post of brass, with a light: it marks the till's own circle.</summary>
    public static Model QueuePost { get; } = Modeller.Make(BuildQueuePost);

    /// <summary>A balustrade, 1.5 metres along x, low enough to look over.</summary>
    public static Model Balustrade { get; } = Modeller.Make(BuildBalustrade);

    /// <summary>The fountain without its water: a large star has come down in it.</summary>
    public static Model Basin { get; } = Modeller.Make(BuildBasin);

    /// <summary>Crates that were to be unpacked in the morning.</summary>
    public static Model OpenCrate { get; } = Modeller.Make(BuildOpenCrate);
    public static Model TeaTable { get; } = Modeller.Make(BuildTeaTable);

    /// <summary>The doormat on which players begin; its stripes take the tint.</summary>
    public static Model Doormat { get; } = Modeller.Make(BuildDoormat, Shading.None);

    /// <summary>A crate to stand on, a flag, and targets that have been hit from behind.</summary>
    public static Model SergeantsPost { get; } = Modeller.Make(BuildSergeantsPost);

    /// <summary>The stand of the night pharmacy. Ring twice, then run.</summary>
    public static Model ChemistsStand { get; } = Modeller.Make(BuildChemistsStand);

    /// <summary>
    /// A garland of lamps from house to house, 4.6 metres. They burn until the landlady pays for them.
    /// </summary>
    public static Model Garland { get; } = Modeller.Make(BuildGarland, Shading.None, "Market garland");

    private static Geometry BuildGarland()
    {
        const int Bulbs = 7;
        const float Half = 2.3f;
        const float Height = 3.5f;
        const float Sag = .55f;

        Color[] colors = [Color.Hex(0xFFD070), Color.Hex(0xFF9A5A), Color.Hex(0x9FE0FF)];
        var garland = Rope(new(-Half, Height, 0), new(Half, Height, 0), Sag, .02f, Paints.Ink);
        for (var i = 0; i < Bulbs; i++)
        {
            // Bulbs sit in the middle of seven equal parts, so half a gap is left at either end,
            // and garlands hung end to end keep an even spacing.
            var part = (i + .5f) / Bulbs;
            // A parabola that is 0 at both ends and Sag in the middle: the fourth bulb has part
            // .5, so its y is 3.5 - .55 = 2.95. The rope gets the same Sag; if they differed, the
            // bulbs would leave it.
            var y = Height - part * (1 - part) * 4 * Sag;
            garland.Add(Ball(.1f, .13f, .1f, colors[i % 3], 0).Glow(1), (part * 2 - 1) * Half, y - .13f, 0);
        }
        return garland;
    }

    private static Geometry BuildQueuePost()
    {
        var post = Lathe(
                8,
                Paints.Gold,
                (.24f, 0),
                (.22f, .06f),
                (.07f, .12f),
                (.055f, .82f),
                (.11f, .86f),
                (.11f, .92f)
            )
            .Smooth(30)
            .Gloss(.6f);
        return post.Add(Ball(.12f, Color.Hex(0xFFE7A0), 1).Glow(1), 0, 1.0f, 0);
    }

    private static Geometry BuildBalustrade()
    {
        var wall = Cube(1.5f, .18f, .44f, Stone.Times(.8f), .03f).Move(0, .09f, 0);
        for (var i = 0; i < 4; i++)
            wall.Add(Lathe(6, Stone, (.1f, .18f), (.14f, .34f), (.07f, .58f)), (i - 1.5f) * .38f, 0, 0);
        // The rail lies on the balusters, from .58 to .72. It is .06 longer than the base, so
        // rails overlap where pieces stand 1.5 apart.
        return wall.Add(Cube(1.56f, .14f, .4f, Stone.Times(1.15f), .03f), 0, .65f, 0);
    }

    private static Geometry BuildBasin()
    {
        const int Stones = 16;

        var basin = Lathe(16, Stone.Times(.62f), (2.35f, .02f), (2.35f, .06f));
        // The radius of 1.9 just meets the inner faces of the stones, which stand at 2.1 and are
        // .42 deep.
        basin.Add(Lathe(14, Color.Hex(0x2B4A80), (1.9f, .07f), (1.9f, .1f)).Gloss(1).Glow(.1f));
        for (var i = 0; i < Stones; i++)
        {
            // The star came in from the north-east, and didn't ask.
            if (i is 5 or 6)
                continue;
            var tone = Stone.Times(.9f + .2f * Noise.Hash(i, 9));
            // Stones 4 and 7 stand on either side of the gap and are knocked askew. These numbers,
            // like 5 and 6 above, belong to a ring of 16: with another count the gap would move
            // away from the rubble.
            var stone = Cube(.86f, .56f, .42f, tone, .05f).Turn(i is 4 or 7 ? 14 : 0, i is 4 or 7 ? 9 : 0, 0);
            // The stone is first moved out and then turned round the basin's centre, 22.5 degrees
            // for each step. The other way round, all would land in one spot.
            basin.Add(stone.Move(0, .26f, 2.1f).Turn(0, i * 360f / Stones, 0));
        }
        // The rubble lies outside the ring, on the side of the gap at +x and -z.
        foreach (var (x, z, turn) in ((float, float, float)[])[(2.3f, -1.2f, 30), (2.7f, -.4f, -20), (2.2f, -.2f, 64)])
            basin.Add(Cube(.5f, .34f, .36f, Stone.Times(.95f), .05f).Turn(12, turn, 8), x, .15f, z);
        return basin;
    }

    private static Geometry BuildOpenCrate()
    {
        var crate = Cube(1.1f, .1f, .9f, Paints.WoodLow, 0).Move(0, .06f, 0);
        for (var side = 0; side < 4; side++)
        {
            // The base is 1.1 by .9, so the long sides stand .45 from the middle and the short
            // ones .55.
            var (width, away) = side % 2 == 0 ? (1.15f, .45f) : (.9f, .55f);
            crate.Add(Boards(width, .5f, .07f, 3, side * 4).Move(0, .3f, away).Turn(0, side * 90, 0));
        }
        for (var i = 0; i < 5; i++)
            crate.AddFine(
                Cube(.3f, .07f, .05f, Color.Hex(0xE8D48A), 0).Turn(i * 23, i * 71, 10),
                (i - 2) * .2f,
                .52f,
                i % 2 * .3f - .15f
            );
        // The lid leans outside, against the side at +x.
        return crate.Add(Boards(1.1f, .08f, .9f, 3, 7).Turn(0, 0, 62), .86f, .42f, .1f);
    }

    private static Geometry BuildTeaTable()
    {
        var cloth = Color.Hex(0xF6EEDF);
        var table = Lathe(10, cloth, (.86f, .34f), (.8f, .74f), (.78f, .78f)).Jitter(.05f);
        table.Add(Lathe(6, Paints.WoodLow, (.3f, 0), (.1f, .1f), (.09f, .5f)));
        // The pot is made round its own middle and gets its gloss before it joins the table, so
        // the cloth stays dull. At .98 it sinks .02 into the table top, which leaves no gap.
        var pot = Ball(.26f, .22f, .26f, Color.Hex(0x4F9E8C), 2);
        pot.Add(
            Tube(5, Color.Hex(0x4F9E8C), (new(.2f, 0, 0), .07f), (new(.36f, .08f, 0), .05f), (new(.42f, .2f, 0), .035f))
        );
        pot.Add(Lathe(7, Color.Hex(0x6FC0AC), (.15f, .17f), (.05f, .22f), (.05f, .27f), (0, .29f)));
        table.Add(pot.Gloss(.7f), -.08f, .98f, 0);
        foreach (var (x, z) in ((float, float)[])[(.42f, .3f), (-.44f, .34f), (.2f, -.46f)])
            table.Add(Lathe(7, Color.White, (.13f, 0), (.14f, .02f), (.06f, .03f), (.09f, .13f)), x, .78f, z);
        table.Add(Carpentry.Lantern(Paints.LampLight).Scale(.9f), .1f, 1.24f, -.2f);
        foreach (var side in (float[])[-1, 1])
        {
            var chair = Plank(.5f, .08f, .5f, 3).Move(0, .44f, 0).Add(Plank(.5f, .6f, .07f, 5), 0, .8f, -.24f);
            foreach (var (x, z) in ((float, float)[])[(-.2f, -.2f), (.2f, -.2f), (-.2f, .2f), (.2f, .2f)])
                chair.Add(Plank(.07f, .42f, .07f, 2), x, .21f, z);
            // A chair has its back at -z and so faces +z. The turn has the opposite sign to the
            // side, which makes both chairs look towards the table.
            table.Add(chair.Turn(0, side * -64, 0), side * 1.2f, 0, -.3f);
        }
        return table;
    }

    private static Geometry BuildDoormat()
    {
        var mat = Cube(1.3f, .05f, .8f, Color.Hex(0x6B5648), 0).Move(0, .025f, 0);
        // Only the stripes are tinted, and they are nearly white so that the tint shows clearly.
        // They rise .011 above the mat, because faces at the same height would flicker.
        foreach (var side in (float[])[-1, 1])
            mat.Add(Cube(1.3f, .012f, .1f, ColorMath.Grey(.9f), 0).Tint().Glow(.3f), 0, .055f, side * .3f);
        return mat.Add(Cube(.5f, .012f, .24f, ColorMath.Grey(.95f), 0).Tint().Glow(.3f), 0, .055f, 0);
    }

    private static Geometry BuildSergeantsPost()
    {
        // The large crate is scaled before the small one is added, so the 1.2 isn't multiplied by
        // 1.9.
        var post = MineProps
            .BuildCrate()
            .Scale(1.9f)
            .Add(MineProps.BuildCrate().Scale(1.2f).Turn(0, 24, 0), -1.25f, 0, .2f);
        post.Add(Lathe(6, Paints.Wood, (.05f, 0), (.045f, 3.5f)), .9f, 0, -.5f);
        post.Add(
            Extrude(.04f, 0, Color.Hex(0xF0A93C), new(0, 0), new(1.15f, .32f), new(0, .66f)).Sway(.2f),
            .92f,
            2.75f,
            -.5f
        );
        foreach (var (x, lean) in ((float, float)[])[(-2.3f, -10), (2.1f, 12)])
        {
            // Each ring of the target begins at the height where the one below ends, from .1 up to
            // .14, so that no two discs share a face.
            var target = Lathe(12, Paints.Paper, (.56f, 0), (.56f, .1f))
                .Add(Lathe(12, Color.Hex(0x4F6FA8), (.4f, .1f), (.4f, .115f)));
            target
                .Add(Lathe(10, Paints.Paper, (.25f, .115f), (.25f, .125f)))
                .Add(Lathe(8, Color.Hex(0xF0A93C), (.11f, .125f), (.11f, .14f)));
            // The disc is tipped up to face +z before it gets its post, which therefore stays
            // upright. The lean below then tilts both together round the foot.
            target.Turn(78, 0, 0).Move(0, 1.05f, 0).Add(Plank(.1f, 1.1f, .1f, 3), 0, .5f, -.14f);
            post.Add(target.Turn(0, 0, lean), x, 0, .3f);
        }
        return post;
    }

    private static Geometry BuildChemistsStand()
    {
        var violet = Color.Hex(0x6A4A9E);
        var stand = Boards(1.9f, .8f, .8f, 5, 3).Move(0, .45f, 0).Add(Plank(2.2f, .1f, 1, 4, .02f), 0, .9f, 0);
        foreach (var side in (float[])[-1, 1])
            stand.Add(Plank(.1f, 2.3f, .1f, 5), side * .95f, 1.15f, -.4f);
        stand.Add(TownBuildings.Awning(2.3f, .9f, violet, 5), 0, 2.25f, -.2f);
        Color[] potions =
        [
            Color.Hex(0x8CF05A),
            Color.Hex(0x4FD8F0),
            Color.Hex(0xFF7FC8),
            Color.Hex(0xFFD24A),
            Color.Hex(0xB47CFF),
        ];
        for (var i = 0; i < potions.Length; i++)
        {
            var bottle = Lathe(7, potions[i], (.13f, 0), (.16f, .12f), (.12f, .24f), (.05f, .32f))
                .Smooth(40)
                .Glow(.75f);
            // The cork is added after the glow and stays dark. The bottles stand on the counter's
            // top at .95, and (i - 2) centres five of them, from -.76 to .76; a sixth would stand
            // at 1.14, beyond the edge at 1.1.
            stand.Add(
                bottle.Add(Lathe(5, Paints.WoodHigh, (.05f, .32f), (.06f, .4f))),
                (i - 2) * .38f,
                .95f,
                i % 2 * .26f - .1f
            );
        }
        // The cross of a chemist, which glows all night.
        stand.Add(Cube(.2f, .6f, .1f, Color.Hex(0x6FF08A), 0).Glow(1), 0, 2.75f, .1f);
        // This arm is .01 deeper than the other, so their faces don't flicker where they cross.
        return stand.Add(Cube(.6f, .2f, .11f, Color.Hex(0x6FF08A), 0).Glow(1), 0, 2.75f, .1f);
    }
}

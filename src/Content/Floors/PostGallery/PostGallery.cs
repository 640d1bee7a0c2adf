/*
 * Assembles the furniture of the post floor from cubes, planks and lathed profiles. Each public
 * property hands a Build method to Modeller.Make, and each builder returns one Geometry, its parts
 * placed by offsets from a common origin. The drifts, loose letters, desk, letter box and hatch
 * share one letter builder, and the desk carries a shrunken reading lamp. Variation comes from
 * seeds, loop indices and hashes, and the builders keep no state between calls.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>
/// The second floor: pigeon-holes up to the roof, letters like drifts of snow, and a lift between two storeys.
/// </summary>
[Content]
public static class PostGallery
{
    private static readonly Color Red = Color.Hex(0xD8402F);
    private static readonly Color LampGreen = Color.Hex(0x3F8F6A);

    /// <summary>A shelf of pigeon-holes, 2 metres wide, 2.6 high: stand them side by side and on each other.</summary>
    public static Model PigeonHoles { get; } = Modeller.Make(() => BuildPigeonHoles(0));
    /// <summary>
    /// A seed above 0 does two things: it picks another pattern of holes and lowers the limit for
    /// leaving one empty from .55 to .15.
    /// </summary>
    public static Model PigeonHolesFull { get; } = Modeller.Make(() => BuildPigeonHoles(5));
    public static Model LetterDrift { get; } = Modeller.Make(() => BuildDrift(1.3f, .62f, 1));
    public static Model LetterDriftLow { get; } = Modeller.Make(() => BuildDrift(1.0f, .3f, 2));
    public static Model Letters { get; } = Modeller.Make(BuildLetters);
    public static Model ReadingLamp { get; } = Modeller.Make(BuildReadingLamp);
    public static Model SortingDesk { get; } = Modeller.Make(BuildSortingDesk);
    public static Model LetterBox { get; } = Modeller.Make(BuildLetterBox);

    /// <summary>The platform of the lift, 2.4 metres square, its top at height 0.</summary>
    public static Model LiftPlatform { get; } = Modeller.Make(BuildLiftPlatform);

    /// <summary>The shaft of the lift: four posts of 6 metres with the winding gear.</summary>
    public static Model LiftShaft { get; } = Modeller.Make(BuildLiftShaft);
    public static Model MailHatch { get; } = Modeller.Make(BuildMailHatch);

    /// <summary>
    /// The remainder of the seed by 4 picks the letter: 0 is blue with a seal, 1 is pink without, 2
    /// is plain paper with a seal, 3 plain paper without. Callers that count upwards thus get a
    /// mixture.
    /// </summary>
    private static Geometry BuildLetter(int seed)
    {
        var paper =
            seed % 4 == 0 ? Color.Hex(0xCFE0EC)
            : seed % 4 == 1 ? Color.Hex(0xF7D9C4)
            : Paints.Paper;
        var letter = Cube(.30f, .025f, .20f, paper, 0);
        // The seal's top lies at .005 + .015 = .02, the paper's at .0125, so the wax stands out
        // above and stays hidden below.
        return seed % 2 == 0 ? letter.AddFine(Cube(.05f, .03f, .05f, Paints.Wax, 0), 0, .005f, 0) : letter;
    }

    private static Geometry BuildPigeonHoles(int seed)
    {
        const int Columns = 5;
        const int Rows = 6;
        const float Width = 2f;
        const float Height = 2.6f;
        // The boards' ends stick out a little: edges in the same plane would flicker.
        const float Inner = Height - .02f;

        var holes = Cube(Width - .02f, Inner, .05f, Paints.WoodLow.Times(.55f), 0).Move(0, Height / 2, -.24f);
        // Five columns need six uprights, hence the <=. The cast avoids integer division, which
        // would put the inner uprights on the left edge. Column 0 lands at -.5 * 1.94 = -.97, and
        // with half its thickness ends at -1, the edge of the 2 metres.
        for (var column = 0; column <= Columns; column++)
            holes.Add(Plank(.06f, Inner, .5f, column), (column / (float)Columns - .5f) * (Width - .06f), Height / 2, 0);
        // The lowest board is centred at .03 and the top one at 2.57, each .06 thick, so the shelf
        // runs from 0 to 2.6 and a second one fits on top without a gap.
        for (var row = 0; row <= Rows; row++)
            holes.Add(Plank(Width + .02f, .06f, .52f, row + 3), 0, .03f + row * (Height - .06f) / Rows, .01f);
        for (var row = 0; row < Rows; row++)
        {
            for (var column = 0; column < Columns; column++)
            {
                // Only this hash takes the seed. Those for the stack's height and turn use the
                // fixed numbers 8 and 9, so a hole that is filled in both variants holds the same
                // stack in both.
                if (Noise.Hash(row, column, seed) < (seed > 0 ? .15f : .55f))
                    continue;
                var stack = Cube(.24f, .06f + Noise.Hash(row, column, 8) * .14f, .3f, Paints.Paper, 0);
                stack.Turn(0, (Noise.Hash(row, column, 9) - .5f) * 16, 0);
                var x = ((column + .5f) / Columns - .5f) * (Width - .06f);
                holes.Add(stack, x, .15f + row * (Height - .06f) / Rows, .09f);
            }
        }
        return holes;
    }

    /// <summary>
    /// A rock cut off at the ground, with letters laid over it in a spiral. The z axis is squeezed
    /// to .8 for rock and letters alike; change both together, or the letters leave the surface.
    /// </summary>
    private static Geometry BuildDrift(float radius, float height, int seed)
    {
        const int Count = 34;
        var drift = Solid
            .Rock(new(radius, height, radius * .8f), 16, seed * 3, .1f)
            .Cut(-Vector3.UnitY, 0)
            .Paint((_, normal, _) => Paints.Paper.Times(.70f + .18f * normal.Y))
            .Jitter(.07f);
        // Low detail stops after 14 letters but still divides by 34, so away ends at about .63 and
        // the letters stay on the upper part of the heap.
        for (var i = 0; i < (DetailScope.IsLow ? 14 : Count); i++)
        {
            // A step of 2.4 radians is close to the golden angle, so the letters do not line up in
            // spokes; the square root below spreads them evenly over the area.
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var away = MathF.Sqrt((i + .5f) / Count);
            var slope = away * away;
            var letter = BuildLetter(i + seed).Scale(1.35f).Turn(slope * 34, i * 47, slope * 20);
            // The height falls with the square of the distance, like a dome. For the high drift
            // the first letter lies at about .60 and the last at about .04, and the tilt grows
            // towards the rim in the same measure.
            letter.Move(cosine * away * radius, height * (1 - slope) * .93f + .03f, sine * away * radius * .8f);
            drift.Add(letter);
        }
        return drift;
    }

    private static Geometry BuildLetters()
    {
        var letters = new Geometry();
        // Each letter lies .002 higher than the one before, so that overlapping papers do not
        // share a plane.
        for (var i = 0; i < 6; i++)
            letters.Add(
                BuildLetter(i).Turn(0, i * 53, 0),
                (Noise.Hash(i, 1) - .5f) * 1.1f,
                .015f + i * .002f,
                (Noise.Hash(i, 2) - .5f) * 1.1f
            );
        return letters;
    }

    private static Geometry BuildReadingLamp()
    {
        var lamp = Lathe(10, Paints.Gold.Times(.8f), (.20f, 0), (.20f, .04f), (.05f, .08f), (.035f, 1.28f)).Smooth(35);
        lamp.Add(Bar(new(0, 1.25f, 0), new(0, 1.42f, .22f), .03f, Paints.Gold.Times(.8f)));
        var shade = Lathe(10, LampGreen, (.13f, -.10f), (.15f, -.11f), (.09f, .06f), (.03f, .08f))
            .Smooth(35)
            .Scale(1.9f, 1.25f, 1.1f);
        // The shade gets its faint glow before the bulb is added, and the bulb brings its own full
        // glow.
        shade.Glow(.18f).Add(Lathe(8, Paints.LampLight, (.10f, -.10f), (.05f, -.06f)).Scale(1.9f, 1, 1.1f).Glow(1));
        return lamp.Add(shade.Turn(12, 0, 0), 0, 1.42f, .26f);
    }

    private static Geometry BuildSortingDesk()
    {
        // The top of this plank is at .78 + .05 = .83. Lamp, rack and letters below are set to
        // that height by hand, so move them along with it.
        var desk = Plank(1.9f, .1f, .9f, 4, .02f).Move(0, .78f, 0);
        foreach (var side in (float[])[-1, 1])
        {
            desk.Add(Plank(.5f, .72f, .78f, side > 0 ? 3 : 5), side * .66f, .38f, 0);
            for (var drawer = 0; drawer < 3; drawer++)
            {
                desk.Add(Plank(.42f, .19f, .04f, drawer + 8), side * .66f, .16f + drawer * .22f, .40f);
                desk.AddFine(Ball(.025f, Paints.Gold, 0), side * .66f, .16f + drawer * .22f, .43f);
            }
        }
        // Two piles: letters 0 to 2 at x = -.55, letters 3 and 4 at x = .15. Doubled in thickness,
        // each is .05 high, which is also the step of i % 3, so the lowest rests on the desk at
        // .83 and the others on each other.
        for (var i = 0; i < 5; i++)
            desk.Add(
                BuildLetter(i).Scale(1, 2, 1).Turn(0, i * 19, 0),
                -.55f + (i > 2 ? .7f : 0),
                .855f + i % 3 * .05f,
                .1f
            );
        var rack = Cube(.8f, .04f, .3f, Paints.WoodLow, 0);
        for (var i = 0; i < 4; i++)
            rack.Add(Cube(.04f, .3f, .3f, Paints.WoodHigh, 0), i * .25f - .375f, .15f, 0);
        desk.Add(rack, .3f, .85f, -.25f);
        return desk.Add(BuildReadingLamp().Scale(.42f), .78f, .83f, .05f);
    }

    private static Geometry BuildLetterBox()
    {
        var box = Lathe(12, Red.Times(.7f), (.36f, 0), (.36f, .14f), (.31f, .18f)).Smooth(35);
        box.Add(Lathe(12, Red, (.31f, .16f), (.31f, 1.12f)).Smooth(35));
        box.Add(
            Lathe(12, Red.Times(1.1f), (.31f, 1.10f), (.38f, 1.13f), (.38f, 1.2f), (.24f, 1.3f), (0, 1.34f)).Smooth(40)
        );
        // The slot reaches to z = .325, just past the body's radius of .31; any further back and
        // it would vanish inside the cylinder.
        box.Add(Cube(.34f, .07f, .1f, Paints.Ink, 0), 0, .96f, .275f)
            .Add(Cube(.40f, .04f, .12f, Red.Times(1.15f), 0), 0, 1.02f, .28f);
        box.Add(Cube(.26f, .2f, .05f, Paints.Paper, 0), 0, .70f, .295f);
        return box.Add(BuildLetter(0).Turn(-70, 0, 8), .02f, .98f, .34f);
    }

    private static Geometry BuildLiftPlatform()
    {
        // Boards and iron edges are lowered by half their thickness, so their tops meet at height
        // 0. The railing stands only at z = -1.1; the other three sides stay open.
        var platform = Boards(2.4f, .1f, 2.4f, 8, 2).Move(0, -.05f, 0);
        foreach (var side in (float[])[-1, 1])
        {
            platform.Add(Cube(2.5f, .16f, .1f, Paints.Iron, .015f), 0, -.08f, side * 1.2f);
            platform.Add(Cube(.1f, .16f, 2.5f, Paints.Iron, .015f), side * 1.2f, -.08f, 0);
            platform.Add(Cube(.07f, .9f, .07f, Paints.IronLow, 0), side * 1.1f, .45f, -1.1f);
        }
        platform.Add(Cube(2.3f, .08f, .08f, Paints.Gold.Times(.85f), .01f), 0, .9f, -1.1f);
        return platform.Add(Cube(2.3f, .06f, .06f, Paints.IronLow, 0), 0, .5f, -1.1f);
    }

    private static Geometry BuildLiftShaft()
    {
        const float Height = 6;
        var shaft = new Geometry();
        foreach (var x in (float[])[-1.4f, 1.4f])
        {
            foreach (var z in (float[])[-1.4f, 1.4f])
            {
                // Only the posts at positive z get an iron foot.
                if (z > 0 && x != 0)
                    shaft.Add(Cube(.34f, .2f, .34f, Paints.IronLow, .03f), x, .1f, z);
                shaft.Add(Plank(.2f, Height, .2f, 3, .03f), x, Height / 2, z);
            }
            shaft.Add(Plank(.2f, .22f, 3.1f, 5, .03f), x, Height, 0);
            // The ropes hang at x = -.7 and .7, straight below the two wheels that are added after
            // the loop.
            shaft.Add(Bar(new(x * .5f, Height, 0), new(x * .5f, 0, 0), .018f, Paints.IronLow, 4));
        }
        shaft.Add(Plank(3.3f, .26f, .26f, 7, .03f), 0, Height + .2f, 0);
        // The profile is turned about the upright axis, so a quarter turn lays each wheel's axle
        // along x. The smaller radius in its middle makes the groove.
        foreach (var side in (float[])[-.7f, .7f])
            shaft.Add(
                Lathe(12, Paints.Iron, (.3f, -.05f), (.24f, 0), (.3f, .05f)).Turn(0, 0, 90),
                side,
                Height + .1f,
                0
            );
        return shaft;
    }

    /// <summary>A brass flap in the wall. The post comes out of it, and not only the post.</summary>
    private static Geometry BuildMailHatch()
    {
        var hatch = Cube(1.9f, 1.5f, .22f, Paints.WoodLow, .04f).Move(0, 1.0f, 0);
        // Stands .03 out of the wooden frame, so the dark opening needs no hole cut into the wood.
        hatch.Add(Cube(1.5f, .84f, .08f, Paints.Ink, 0), 0, .98f, .10f);
        hatch.Add(Cube(1.5f, .5f, .05f, Paints.Gold.Times(.85f), .01f).Turn(-38, 0, 0), 0, 1.28f, .28f);
        hatch.Add(Cube(1.7f, .12f, .3f, Paints.Gold.Times(.75f), .02f), 0, .5f, .14f);
        for (var i = 0; i < 5; i++)
            hatch.Add(BuildLetter(i).Turn(20, i * 40, 0), -.5f + i * .25f, .6f, .22f);
        return hatch;
    }
}

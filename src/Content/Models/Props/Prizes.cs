/*
 * Builds the models of the prizes and of the glass dispenser with its filling. Each model property
 * hands a private Build method and a Shading to Modeller.Make, so a shape is changed in its method
 * and reached through its property. The builders join simple solids round the origin, and the
 * order of calls counts: a Turn or Glow covers what has been added by then. Dispenser and Filling
 * are separate models that have to fit, so both take their height from GlassHeight, and
 * FillingPlace sets the filling on the iron base.
 */
using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>
/// The prize that waits behind a field of rocks: a glass that fills up during the digging, and the prizes in it.
/// </summary>
[Content]
public static class Prizes
{
    /// <summary>The height of the glass, in metres.</summary>
    private const float GlassHeight = .95f;

    /// <summary>The glass without its filling.</summary>
    public static Model Dispenser { get; } = Modeller.Make(BuildDispenser);

    /// <summary>The whole filling, growing up from its origin at <see cref="FillingPlace"/>; takes the tint.</summary>
    public static Model Filling { get; } = Modeller.Make(BuildFilling, Shading.Part);
    /// <summary>
    /// The .30 is the top of the iron base in BuildDispenser, where the posts start as well. Change
    /// them together, or the filling floats or sinks.
    /// </summary>
    public static Vector3 FillingPlace { get; } = WorldScale.ToObject(new(0, .30f, 0));

    public static Model Gem { get; } = Modeller.Make(BuildGem, Shading.Part);

    /// <summary>A star: experience.</summary>
    public static Model Star { get; } = Modeller.Make(BuildStar, Shading.None);
    public static Model Tea { get; } = Modeller.Make(BuildTea, Shading.Part);
    public static Model NestEgg { get; } = Modeller.Make(BuildNestEgg, Shading.Part);

    /// <summary>A whetstone, which sharpens a pickaxe for good.</summary>
    public static Model Whetstone { get; } = Modeller.Make(BuildWhetstone, Shading.Part);
    public static Model GoldenPickaxe { get; } = Modeller.Make(BuildGoldenPickaxe, Shading.Part);

    /// <summary>The valuer's own stamp: things that it touches are worth more.</summary>
    public static Model Stamp { get; } = Modeller.Make(BuildStamp, Shading.Part);
    public static Model Cards { get; } = Modeller.Make(BuildCards, Shading.Part);

    private static Geometry BuildWhetstone()
    {
        // Lathe profiles are pairs of radius and height round an upright axis. Turning by 90 lays
        // that axis along Z, so the wheel shows its round face.
        var stone = Lathe(14, Color.Hex(0x9FB4C8), (.28f, -.07f), (.3f, -.04f), (.3f, .04f), (.28f, .07f))
            .Turn(90, 0, 0);
        stone.Add(Lathe(14, Color.Hex(0xC8D8E4), (.1f, -.085f), (.1f, .085f)).Turn(90, 0, 0));
        stone.Add(Lathe(6, Paints.Gold, (.045f, -.2f), (.045f, .2f)).Turn(90, 0, 0).Gloss(.8f));
        // Sparks that never go out.
        for (var i = 0; i < 5; i++)
        {
            // The angle counts from straight up towards +X, from .5 to 1.78 radians, so the sparks
            // cover only the upper right of the rim. At .33 they stand just outside the stone's
            // radius of .3.
            var (sine, cosine) = MathF.SinCos(.5f + i * .32f);
            stone.Add(
                Lathe(4, Paints.Flame, (.03f, 0), (0, .13f)).Turn(0, 0, -26 * i).Glow(1),
                sine * .33f,
                cosine * .33f,
                0
            );
        }
        return stone.Glow(.12f);
    }

    private static Geometry BuildGoldenPickaxe()
    {
        var gold = Color.Hex(0xFFC63A);
        var pickaxe = Lathe(7, Color.Hex(0xC0542E), (.035f, -.36f), (.03f, .26f));
        // A turn of 104 degrees takes each point from upright to 14 degrees below level, so the
        // two arms droop like a real pick.
        foreach (var side in (float[])[-1, 1])
            pickaxe.Add(Lathe(4, gold, (.075f, 0), (.055f, .2f), (0, .38f)).Turn(0, 0, side * 104), 0, .27f, 0);
        // Hides the joint: the block spans .18 to .34 in height, and both arms start at .27.
        pickaxe.Add(Cube(.15f, .16f, .13f, gold.Times(1.1f), .02f), 0, .26f, 0);
        return pickaxe.Gloss(1).Glow(.35f).Turn(0, 0, 24);
    }

    private static Geometry BuildStamp()
    {
        var stamp = Cube(.46f, .12f, .3f, Paints.Wood, .03f).Move(0, -.2f, 0);
        // The wood reaches down to -.26 and this pad is .05 thick, so its middle at -.285 makes
        // the two just touch.
        stamp.Add(Cube(.42f, .05f, .26f, Color.Hex(0xB06BFF), .01f).Glow(.8f), 0, -.285f, 0);
        stamp.Add(
            Lathe(
                    9,
                    Color.Hex(0xE2603F),
                    (.06f, -.14f),
                    (.05f, .02f),
                    (.11f, .12f),
                    (.12f, .2f),
                    (.06f, .28f),
                    (0, .29f)
                )
                .Smooth(40)
                .Gloss(.8f)
        );
        return stamp.Add(Lathe(9, Paints.Gold, (.08f, -.14f), (.08f, -.09f)).Gloss(.9f)).Glow(.1f);
    }

    private static Geometry BuildNestEgg()
    {
        var egg = Lathe(
            10,
            Color.Hex(0xFFF0CC),
            (0, -.3f),
            (.17f, -.24f),
            (.24f, -.08f),
            (.2f, .12f),
            (.1f, .27f),
            (0, .32f)
        );
        // The results are dropped, so this relies on the calls changing the egg itself. It comes
        // before the spots, which keep their own look.
        egg.Smooth(60).Gloss(.6f).Glow(.25f);
        // Moved out first and turned after, so that the turn carries each spot round the egg.
        // Heights repeat after three: spots 1 and 4 both sit at 0, on opposite sides.
        for (var i = 0; i < 6; i++)
            egg.AddFine(Ball(.05f, .06f, .03f, Paints.Gold, 0).Move(0, -.1f + i % 3 * .1f, .2f).Turn(0, i * 60, 0));
        return egg;
    }

    private static Geometry BuildDispenser()
    {
        var dispenser = Lathe(
            10,
            Paints.Iron,
            (.46f, 0),
            (.46f, .08f),
            (.34f, .14f),
            (.34f, .24f),
            (.40f, .30f),
            (.0f, .30f)
        );
        for (var i = 0; i < 4; i++)
        {
            // The half step puts the posts at 45, 135, 225 and 315 degrees. Their inner corners
            // come to about .28 from the axis, just clear of the filling's radius of .27.
            var (sine, cosine) = MathF.SinCos((i + .5f) * MathF.PI / 2);
            dispenser.Add(
                Cube(.07f, GlassHeight, .07f, Paints.Gold, .015f),
                cosine * .33f,
                .3f + GlassHeight / 2,
                sine * .33f
            );
        }
        // Not yellow, which is the colour of the digger's helmet.
        var lid = Lathe(
            10,
            Color.Hex(0x6C62D8),
            (.42f, 0),
            (.42f, .07f),
            (.28f, .18f),
            (.10f, .22f),
            (.10f, .28f),
            (0, .32f)
        );
        return dispenser.Add(lid, 0, .3f + GlassHeight, 0);
    }

    /// <summary>The filling, like jam: darker at the bottom, with bubbles and lumps at the glass.</summary>
    private static Geometry BuildFilling()
    {
        const float Radius = .27f;
        // In radians, about 137.5 degrees: a step that spreads the bubbles round the glass without
        // lining them up in columns.
        const float Turn = 2.4f;

        var jam = Lathe(
                12,
                ColorMath.Grey(.8f),
                (0, 0),
                (Radius - .03f, 0),
                (Radius, .04f),
                (Radius, GlassHeight * .93f),
                (Radius - .05f, GlassHeight * .98f),
                (0, GlassHeight)
            )
            .Smooth()
            .Gradient(0, GlassHeight, ColorMath.Grey(.45f), ColorMath.Grey(.95f))
            .Glow(.12f);
        for (var i = 0; i < 22; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * Turn);
            // The remainder runs through 0, 2, 4, 1, 3, so the sizes jump between .022 and .086
            // instead of growing with the height.
            var size = .022f + .016f * (i * 7 % 5);
            var bubble = Ball(size, ColorMath.Grey(i % 3 == 0 ? .45f : 1), detail: 0).Glow(i % 3 == 0 ? 0 : .45f);
            // The middle lies inside the surface, so that a bubble stands out by .55 of its size
            // and never comes loose from the jam.
            var away = Radius - size * .45f;
            // The last of the 22 sits at .868, still below .8835, where the jam starts to narrow.
            var place = new Vector3(cosine * away, .07f + i * .038f, sine * away);
            if (i % 3 == 0)
                jam.Add(bubble, place);
            else
                jam.AddFine(bubble, place.X, place.Y, place.Z);
        }
        // Tinted last, so that bubbles and lumps take the same colour as the jam.
        return jam.Tint().Gloss(1);
    }

    private static Geometry BuildGem() =>
        Lathe(6, Color.Hex(0xFF4FB0), (0, -.26f), (.24f, .05f), (.15f, .17f), (0, .17f))
            .Jitter(.3f)
            .Glow(.18f)
            .Gloss(1);

    private static Geometry BuildStar()
    {
        var corners = new Vector2[10];
        // Ten corners, 36 degrees apart, starting straight up. Even ones lie at .2 and odd ones at
        // .1, which gives five points.
        for (var i = 0; i < corners.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.PI / 5);
            corners[i] = new Vector2(sine, cosine) * (i % 2 == 0 ? .2f : .1f);
        }
        return Extrude(.07f, .02f, Color.Hex(0xB06BFF), corners).Glow(.55f).Gloss(1);
    }

    private static Geometry BuildTea()
    {
        var glass = Lathe(
            9,
            Color.Hex(0x7FBF4A),
            (.0f, -.22f),
            (.17f, -.22f),
            (.2f, -.02f),
            (.09f, .12f),
            (.09f, .2f),
            (0, .2f)
        );
        // Glow and gloss come before the stopper is added, which leaves the wood dull.
        return glass.Glow(.3f).Gloss(1).Add(Lathe(7, Paints.WoodHigh, (.07f, 0), (.08f, .1f), (0, .1f)), 0, .2f, 0);
    }

    private static Geometry BuildCards()
    {
        var cards = new Geometry();
        for (var i = 0; i < 3; i++)
        {
            var card = Cube(.3f, .42f, .03f, i == 2 ? Color.Hex(0xF6E7C8) : Color.Hex(0xD9A23C), .012f);
            if (i == 2)
                card.Add(Cube(.16f, .16f, .02f, Color.Hex(0xE2603F), 0).Turn(0, 0, 45), 0, 0, .02f);
            // The cards fan out at 18, 0 and -18 degrees. Steps of .035 in depth leave .005
            // between cards .03 thick, so they don't cut into each other.
            cards.Add(card.Turn(0, 0, 18 - i * 18), -.12f + i * .12f, 0, i * .035f);
        }
        return cards.Glow(.12f);
    }
}

/*
 * Builds four hats as Models for the player's head. The builders stack lathed rings, blobs and
 * small props into one Geometry, with the brim round the origin, the face towards +z and heights
 * measured from the brim. Digger.OnTop comes last and gives the whole hat its tilt and its place
 * on the head. A part added after that would miss both, so props such as the bird are finished
 * first and then added to the hat.
 */
using static Kits.Shape;

namespace Torvik.Content.Models;

[Content]
public static class Helmets
{
    public static Model PuddingBowl { get; } = Modeller.Make(BuildPuddingBowl, Shading.Body);
    public static Model CanaryHat { get; } = Modeller.Make(BuildCanaryHat, Shading.Body);
    public static Model Lighthouse { get; } = Modeller.Make(BuildLighthouse, Shading.Body);
    public static Model SundayCrown { get; } = Modeller.Make(BuildSundayCrown, Shading.Body);

    private static Geometry BuildPuddingBowl()
    {
        var china = Color.Hex(0xF3EDE2);
        var bowl = Lathe(
                14,
                china,
                (.335f, -.03f),
                (.35f, -.02f),
                (.35f, .015f),
                (.315f, .11f),
                (.235f, .215f),
                (.15f, .25f)
            )
            .Smooth(40)
            .Gloss(.8f);
        bowl.Add(Lathe(12, china.Times(.9f), (.15f, .24f), (.155f, .29f), (.12f, .29f), (.11f, .25f)));
        // Faces that look almost straight up or down are dropped, which leaves only the outer band
        // and no discs inside the bowl. With 14 sides, like the bowl, its facets line up with the
        // wall beneath.
        bowl.Add(
            Lathe(14, Color.Hex(0x4F7FC4), (.337f, .048f), (.325f, .085f))
                .Drop((_, normal) => MathF.Abs(normal.Y) > .9f)
        );
        // A crack with a plaster, and the rest of the pudding.
        bowl.Add(Cube(.13f, .045f, .02f, Color.Hex(0xE9B98A), .005f).Turn(-38, 0, 24), .12f, .15f, .265f);
        return Digger.OnTop(bowl.Add(Blob(.05f, .03f, .04f, Color.Hex(0x8A4F2C), .9f, 7, 4), -.10f, .27f, .06f));
    }

    private static Geometry BuildCanaryHat()
    {
        var felt = Color.Hex(0x4F8F6A);
        var canary = Color.Hex(0xFFD93A);
        var hat = Lathe(14, felt, (.43f, -.03f), (.44f, -.01f), (.31f, .02f), (.29f, .14f), (.20f, .22f)).Smooth(35);
        hat.Add(Lathe(14, Color.Hex(0x4FA8FF), (.318f, .015f), (.305f, .075f)));
        // The strong jitter roughens only the nest, since it is applied before the nest joins the
        // hat.
        hat.Add(
            Lathe(9, Color.Hex(0xC9A05A), (.10f, .20f), (.20f, .24f), (.22f, .30f), (.17f, .31f), (.12f, .25f))
                .Jitter(.14f)
        );
        // The bird is built round the middle of its own body, looking towards +z, and rises to .36
        // as a whole at the end. Beak, tail, eyes and wings are therefore placed relative to the
        // body, not to the hat.
        var bird = Blob(.105f, .10f, .13f, canary, .9f, 9, 6).Add(Ball(.082f, canary), 0, .11f, .07f);
        bird.Add(Lathe(4, Color.Hex(0xF08A34), (.028f, 0), (0, .07f)).Turn(90, 0, 0), 0, .105f, .145f);
        bird.Add(Cube(.07f, .02f, .15f, canary.Times(.85f), 0).Turn(24, 0, 0), 0, .04f, -.17f);
        foreach (var side in Side.Both)
        {
            bird.Add(Ball(.016f, Paints.Ink, 0), side.Sign * .055f, .13f, .13f);
            bird.Add(Blob(.03f, .065f, .09f, canary.Times(.9f), .9f, 6, 4), side.Sign * .10f, .01f, -.01f);
        }
        return Digger.OnTop(hat.Add(bird, 0, .36f, 0));
    }

    private static Geometry BuildLighthouse()
    {
        var red = Color.Hex(0xD8453F);
        var white = Color.Hex(0xF6F0E8);
        var hat = Lathe(14, Color.Hex(0x6E7FB8), (.36f, -.02f), (.37f, .01f), (.30f, .03f), (.27f, .11f), (.19f, .17f))
            .Smooth(30);
        // Each section narrows by .018 over its height, which is just where the next begins: .18
        // to .162, then .162 to .144. The heights climb by .085 from .15 to .49, where the gallery
        // starts, so changing the count or the step means moving everything above.
        for (var i = 0; i < 4; i++)
        {
            var radius = .18f - i * .018f;
            hat.Add(Lathe(10, i % 2 == 0 ? white : red, (radius, 0), (radius - .018f, .085f)), 0, .15f + i * .085f, 0);
        }
        hat.Add(Lathe(10, Paints.IronLow, (.15f, .49f), (.17f, .51f), (.15f, .525f)));
        // The glow belongs to the lamp room alone. The roof starts at .62, a little below the lamp
        // room's top at .63, so no slit shows between them.
        hat.Add(Lathe(8, Paints.LampLight, (.095f, .52f), (.095f, .63f)).Glow(1))
            .Add(Lathe(10, red, (.135f, .62f), (.13f, .65f), (0, .76f)));
        return Digger.OnTop(hat.Add(Cube(.07f, .10f, .03f, Color.Hex(0x4A3A66), .01f), 0, .20f, .165f));
    }

    private static Geometry BuildSundayCrown()
    {
        // The lower part is cut off before the move, so the velvet ends near a height of .08 and
        // leaves the underside open for the head.
        var crown = Blob(.29f, .17f, .29f, Color.Hex(0xB0304A), .85f, 12, 6)
            .Drop((middle, _) => middle.Y < -.02f)
            .Move(0, .10f, 0);
        crown.Add(
            Lathe(14, Color.White.Times(.96f), (.30f, -.03f), (.34f, -.01f), (.34f, .035f), (.30f, .055f)).Smooth(40)
        );
        // Eight points, .23 wide, stand on a circle of radius .30 with about .236 of its length
        // for each, so they almost touch. A different count needs a new width and a new angle in
        // place of 45.
        for (var i = 0; i < 8; i++)
        {
            var point = Extrude(
                .045f,
                .012f,
                Paints.Gold,
                new(-.115f, 0),
                new(.115f, 0),
                new(.10f, .10f),
                new(0, .27f),
                new(-.10f, .10f)
            );
            point.Add(Ball(.035f, i % 2 == 0 ? Paints.Amber : Paints.Rose, 0).Glow(.45f).Gloss(1), 0, .28f, 0);
            point.AddFine(Ball(.03f, Paints.Cyan, 0).Glow(.4f), 0, .09f, .03f);
            // The order matters: the point leans outwards by 8 degrees, moves to the front of the
            // circle and only then swings round the axis. If it were swung before the move, all
            // eight would stand at the front.
            crown.Add(point.Gloss(.7f).Turn(8, 0, 0).Move(0, .05f, .30f).Turn(0, i * 45, 0));
        }
        return Digger.OnTop(crown);
    }
}

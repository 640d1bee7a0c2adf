/*
 * Models the stoker, his shovel and his coal out of simple shapes. Build joins legs, arms, boiler,
 * door and head into one geometry and binds the boiler to J.Chest and the door to J.Pack, so that
 * the door can swing while the belly stays. Static members initialise from top to bottom: Body
 * reads Figure and Hinge, and Armed reads Body and Shovel, so that order has to stay.
 */
using Torvik.Content.Bosses;
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A boiler with a moustache. What he shovels, he takes out of himself.</summary>
[Content]
public static class Stoker
{
    private static readonly Color Enamel = Color.Hex(0x8E5140);
    private static readonly Color Skin = Color.Hex(0xC08A62);
    private static readonly Color Soot = Color.Hex(0x453C4C);
    private static readonly Color Ash = Color.Hex(0xD9CFCB);

    /// <summary>The place of the hinge of the belly's door, in metres.</summary>
    private static readonly Vector3 Hinge = new(.22f, .645f, .52f);

    /// <summary>
    /// The rig, the limbs and the shovel's place in the hand all come from these proportions, so a
    /// change here moves bones and mesh together.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .32f,
        Torso = .68f,
        Girth = 1.35f,
        Arms = 1.4f,
        Limbs = 1.25f,
        Head = .92f,
        Stoop = .06f,
    };

    /// <summary>The door hangs on <see cref="J.Pack"/> and opens by turning it to -110 about y.</summary>
    public static Character Body { get; } = new("Stoker", Figure.Rig.With(J.Pack, Hinge), () => Build(Figure));

    public static Model Shovel { get; } = Modeller.Make(() => Figure.InHand(BuildShovel()), Shading.Body);

    /// <summary>The body with the shovel, of which he never lets go.</summary>
    public static Model Armed { get; } = SkinnedMeshCombiner.CombineMeshes(Body.Model, Shovel);

    /// <summary>The large coal that bursts, and the small ones into which it bursts.</summary>
    public static Model Coal { get; } = Modeller.Make(() => BuildCoal(.30f, 3), Shading.Part);

    private static Geometry Build(Figure figure)
    {
        var body = figure.BuildLegs(Soot).Add(figure.BuildShoes(Paints.Leather));
        body.Add(figure.BuildArms(Color.Hex(0xEFE8DA), .25f)).Add(figure.BuildForearms(Skin));
        body.Add(figure.BuildHands(Skin, 1.1f)).Add(BuildBoiler().On(J.Chest)).Add(BuildDoor().On(J.Pack));
        return body.Add(figure.OnHead(BuildHead()));
    }

    /// <summary>A pot-bellied stove: the hot plate is his collar, and there is a kettle on it.</summary>
    private static Geometry BuildBoiler()
    {
        // The pairs are radius and height: the belly is widest, .535, at a height of .56.
        var boiler = Lathe(
                12,
                Enamel,
                (.40f, .25f),
                (.42f, .29f),
                (.36f, .32f),
                (.47f, .42f),
                (.535f, .56f),
                (.53f, .70f),
                (.44f, .84f),
                (.33f, .93f)
            )
            .Smooth(35)
            .Gloss(.4f);
        // The collar starts at .92 with the radius the boiler has at its top, .93, so the two
        // overlap by a centimetre and leave no gap.
        boiler.Add(
            Lathe(12, Soot, (.33f, .92f), (.47f, .95f), (.475f, 1.00f), (.30f, 1.04f), (.15f, 1.07f)).Smooth(20)
        );
        // Blackens what lies below .325, which is the foot ring: the profile's first three heights
        // are .25, .29 and .32.
        boiler.Paint((point, _, color) => point.Y < .325f ? Soot : color);
        // The hole in the middle, where the work is.
        boiler.Add(Cube(.44f, .38f, .12f, Soot, .03f), 0, .645f, .46f);
        // The dark block ends at z .52, so this sheet, centred at .522, shows in front of it
        // instead of being buried.
        boiler.Add(Cube(.35f, .29f, .02f, Paints.Flame, 0).Glow(1), 0, .645f, .522f);
        // Two millimetres thicker and further forward than the sheet behind, so its face is at
        // .535 against .532 and the two don't flicker.
        boiler.Add(Cube(.35f, .10f, .022f, Paints.FlameHigh, 0).Glow(1), 0, .565f, .524f);
        // About .38 from the axis, which is inside the collar's rim of .475 and leaves the middle
        // free for the head.
        return boiler.Add(BuildKettle().Turn(0, 35, 0), .36f, 1.0f, -.12f);
    }

    private static Geometry BuildKettle()
    {
        var kettle = Lathe(9, Paints.RoofBlue, (.10f, 0), (.125f, .05f), (.10f, .14f), (.045f, .17f), (.02f, .20f))
            .Smooth(40)
            .Gloss(.8f);
        kettle.Add(Tube(5, Paints.RoofBlue, (new(0, .05f, .08f), .03f), (new(0, .14f, .18f), .018f)));
        return kettle.AddFine(
            Tube(
                4,
                Soot,
                (new(0, .13f, .09f), .012f),
                (new(0, .25f, .04f), .012f),
                (new(0, .25f, -.05f), .012f),
                (new(0, .13f, -.10f), .012f)
            )
        );
    }

    private static Geometry BuildDoor()
    {
        var door = Cube(.40f, .34f, .05f, Soot.Times(1.3f), .02f);
        // Three glowing slits, at .07, 0 and -.07 from the door's middle.
        for (var i = 0; i < 3; i++)
            door.Add(Cube(.20f, .035f, .02f, Paints.Flame, 0).Glow(.9f), -.01f, .07f - i * .07f, .022f);
        door.Add(Ball(.04f, Paints.Gold, 0), -.145f, 0, .045f);
        // The door is modelled round its own middle. Moved by -.21 its middle comes to x .01 and
        // its right edge to .21, right beside the hinge at .22, so turning J.Pack swings it like a
        // door. The knob is on the far side from the hinge.
        return door.Move(Hinge + new Vector3(-.21f, 0, .035f));
    }

    private static Geometry BuildHead()
    {
        var head = ClerkHead.Build(Skin, .62f);
        head.Add(Faces.Moustache(Ash, 1.25f).Move(0, -.02f, .06f));
        // The hat is the chimney.
        var pipe = Lathe(10, Soot, (.19f, 0), (.20f, .03f), (.17f, .05f), (.17f, .34f), (.20f, .36f), (.20f, .41f))
            .Smooth(20);
        // The pipe ends at .41; the glowing disc starts a millimetre above it, or the pipe's own
        // top would hide it.
        pipe.Add(Lathe(10, Paints.Flame, (.15f, .411f), (.15f, .414f)).Glow(.9f));
        // A band 8 millimetres wider than the pipe, so that it lies round it. Disc and band are
        // added before the turn below and lean with the pipe.
        pipe.Add(Lathe(10, Enamel, (.178f, .08f), (.178f, .14f)));
        return head.Add(pipe.Turn(-8, 0, 5), 0, .35f, .02f);
    }

    private static Geometry BuildShovel()
    {
        // The shaft runs along y from -.46 to .56, with the grip at the lower end and the blade at
        // the upper.
        var shovel = Tube(6, Paints.WoodHigh, (new(0, -.46f, 0), .032f), (new(0, .56f, 0), .032f));
        shovel.Add(Cube(.20f, .045f, .05f, Paints.WoodLow, .015f), 0, -.48f, 0);
        var blade = Extrude(
            .035f,
            .01f,
            Paints.Iron,
            new(-.17f, .02f),
            new(.17f, .02f),
            new(.18f, .26f),
            new(.10f, .40f),
            new(-.10f, .40f),
            new(-.18f, .26f)
        );
        // Bends the sides back by the square of their distance from the middle: nothing at x 0,
        // about .07 at x .18. This and the paint below use the blade's own coordinates, so both
        // come before it is moved up the shaft.
        blade.Warp(point => point with { Z = point.Z - point.X * point.X * 2.2f });
        // The lighter iron is mixed in from 0 at y .2 to 1 at the tip, y .4.
        blade.Paint((point, _, color) => color.Mix(Paints.IronHigh, (point.Y - .2f) / .2f));
        // The blade begins at .50 and the shaft ends at .56; the block at .54 covers the place
        // where they overlap.
        return shovel.Add(blade, 0, .50f, 0).Add(Cube(.07f, .14f, .06f, Paints.IronLow, .01f), 0, .54f, 0);
    }

    /// <summary>A coal, black outside, with fire in the cracks.</summary>
    private static Geometry BuildCoal(float radius, int seed) =>
        Solid
            .Rock(new Vector3(radius), 12, seed, .2f)
            .Bevel(radius * .16f, 12)
            .Paint((kind, normal, _) => kind == SideKind.Bevel ? Paints.Flame : Soot.Times(.8f + .3f * normal.Y))
            .Each(face => face.Glow = face.Kind == SideKind.Bevel ? 1 : .08f);
}

using Torvik.Content.Bosses;
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>Sunshine on the badge, a cloud on the string.</summary>
[Content]
public static class Forecaster
{
    private static readonly Color Coat = Color.Hex(0x4FB8E8);
    private static readonly Color Dark = Color.Hex(0x2C6E9C);
    private static readonly Color Skin = Color.Hex(0x9FC9B4);
    private static readonly Color Grey = Color.Hex(0xAEB8D0);

    /// <summary>Where the cloud hangs, in metres.</summary>
    private static readonly Vector3 Sky = new(-.44f, 1.58f, -.16f);

    private static readonly Figure Figure = new()
    {
        Legs = .32f,
        Torso = .44f,
        Girth = .78f,
        Limbs = .74f,
        Head = .98f,
        Stoop = .05f,
    };

    /// <summary>The cloud hangs on <see cref="J.Pack"/>: tilt it there.</summary>
    public static Character Body { get; } = new("Forecaster", Figure.Rig.With(J.Pack, Sky), () => Build(Figure));

    /// <summary>The cloud, whose string ends in the right hand. Hide it when it is let go.</summary>
    public static Model Cloud { get; } = Modeller.Make(BuildTied, Shading.Body);

    /// <summary>The cloud that follows people, by itself.</summary>
    public static Model FreeCloud { get; } = Modeller.Make(() => BuildCloud().Scale(1.6f), Shading.Part);

    private static Geometry Build(Figure figure)
    {
        var body = figure.BuildLegsInSkirt(Dark).Add(BuildBoots(figure)).Add(figure.BuildTorso(Coat));
        body.Add(figure.BuildArms(Coat)).Add(figure.BuildHands(Skin, 1.15f));
        body.Add(figure.OnChest(Clothes.Skirt(Coat, .12f, -.20f, .40f), J.Hips));
        body.Add(figure.OnChest(Clothes.Buttons(Paints.Gold, 3, .36f))).Add(figure.OnChest(BuildSun(), J.Chest));
        return body.Add(figure.OnHead(BuildHead())).Add(figure.OnHead(ClerkHead.Jaw(Skin), J.Jaw));
    }

    private static Geometry BuildBoots(Figure figure) =>
        figure.BuildFeet(_ =>
            Lathe(9, Paints.Gold, (.10f, .05f), (.095f, .18f), (.115f, .20f))
                .Smooth(35)
                .Add(Figure.Toe(Paints.Gold, .10f, .17f))
                .Gloss(.6f)
        );

    /// <summary>A sun for his badge: the forecast, as every day.</summary>
    private static Geometry BuildSun()
    {
        var sun = Ball(.055f, .055f, .02f, Paints.Gold).Glow(.4f);
        for (var i = 0; i < 8; i++)
            sun.AddFine(Cube(.02f, .045f, .015f, Paints.Gold, 0).Glow(.4f).Move(0, .085f, 0).Turn(0, 0, i * 45));
        return sun.Turn(-10, 0, 0).Move(-.16f, .40f, .255f);
    }

    private static Geometry BuildHead()
    {
        var head = ClerkHead.Build(Skin, .7f, -18);
        // A hat for the sea: long behind, turned up in front, and a drop at its edge.
        var hat = Lathe(12, Coat, (.40f, -.10f), (.415f, -.085f), (.27f, .04f), (.25f, .14f), (.14f, .22f), (0, .23f))
            .Smooth(35);
        hat.Warp(point =>
        {
            var rim = MathF.Max(0, point.AsXZ().Length() - .27f);
            var front = Math.Clamp(point.Z / .45f + .35f, 0, 1);
            return point with { Y = point.Y + rim * (front * 1.5f - .3f), Z = point.Z - (1 - front) * rim * .9f };
        });
        hat.Add(Lathe(12, Dark, (.272f, .035f), (.27f, .075f)));
        return head.Add(hat.Gloss(.5f).Scale(.94f).Turn(-12, 0, 0), 0, .37f, -.03f).Turn(-6, 0, 0);
    }

    private static Geometry BuildTied()
    {
        var hand = Figure.Rig.Pivots[(int)J.Tool] / WorldScale.UnitsPerMetre;
        var below = Sky - new Vector3(0, .16f, 0);
        // The cord is taut: points between its ends would turn with the hand.
        var cord = Tube(4, Paints.Paper, (hand, .011f), (below, .011f))
            .Between(J.Pack, J.Tool, point => point.Y > (hand.Y + below.Y) / 2 ? 1 : 0);
        return BuildCloud().Move(Sky).On(J.Pack).Add(cord);
    }

    /// <summary>A cloud in a bad mood, about to share it.</summary>
    private static Geometry BuildCloud()
    {
        var cloud = new Geometry();
        foreach (
            var (x, y, z, radius) in ((float, float, float, float)[])
                [
                    (0, .05f, 0, .25f),
                    (-.24f, -.01f, .01f, .18f),
                    (.25f, 0, 0, .19f),
                    (.10f, .12f, -.12f, .18f),
                    (-.12f, .10f, -.10f, .17f),
                    (0, -.02f, .14f, .17f),
                ]
        )
            cloud.Add(Ball(radius, radius * .8f, radius * .9f, Grey), x, y, z);
        cloud.Gradient(-.18f, .22f, Color.Hex(0x7684AC), Color.Hex(0xF2F5FF)).Smooth(60).Glow(.08f);
        foreach (var side in Side.Both)
        {
            cloud.Add(Ball(.034f, .045f, .02f, Color.Hex(0x2C3354), 0), side.Sign * .085f, .045f, .252f);
            cloud.Add(
                Cube(.10f, .025f, .03f, Color.Hex(0x4A5580), 0).Turn(0, 0, side.Sign * 18),
                side.Sign * .09f,
                .115f,
                .215f
            );
        }
        return cloud.Add(Cube(.07f, .018f, .02f, Color.Hex(0x2C3354), 0), 0, -.035f, .288f);
    }
}

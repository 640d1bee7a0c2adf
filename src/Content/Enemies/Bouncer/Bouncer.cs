/*
 * Models the Bouncer as a wardrobe on legs, with proportions given to a Figure instead of a rig of
 * his own. Build takes legs, arms and hands from that figure and adds the wardrobe, the head and
 * the jaw. The two halves of his front come from one BuildDoor: the right one is fixed to the
 * wardrobe, while the left hangs on its own joint at Hinge and can swing open on the second suit.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A wardrobe in a suit. His left lapel is a door.</summary>
[Content]
public static class Bouncer
{
    /// <summary>
    /// The axis of the left door. It has to stay at the outer back edge of that panel, which
    /// BuildDoor ends at x .505 and z .315, or the door would swing through the wardrobe. It also
    /// has to stand above Body, which reads it as it is initialised.
    /// </summary>
    private static readonly Vector3 Hinge = new(.50f, .8f, .32f);
    private static readonly Color Suit = Color.Hex(0x474C61);
    private static readonly Color Skin = Color.Hex(0xA98E80);

    public static Character Body { get; } =
        new(
            "Bouncer",
            new()
            {
                Legs = .30f,
                Torso = 1.06f,
                Girth = 1.42f,
                Arms = 1.75f,
                Limbs = 1.3f,
                Head = .86f,
                Stoop = .08f,
                Pack = Hinge,
            },
            Build
        );

    private static Geometry Build(Figure figure)
    {
        var body = figure.BuildLegs(Suit.Times(.8f)).Add(figure.BuildShoes(Paints.Ink.Times(1.2f)));
        body.Add(figure.BuildArms(Suit.Times(1.1f)))
            .Add(figure.BuildCuffs(Paints.Paper))
            .Add(figure.BuildHands(Color.White.Times(.96f), 1.25f));
        // Both are built with their floor at 0 and lifted by the length of the legs, so longer
        // legs raise them together. The door is bound to Pack, not to the chest, so that it can
        // turn alone.
        body.Add(BuildWardrobe().Move(0, figure.Legs, 0).On(J.Chest))
            .Add(BuildDoor(1).Move(0, figure.Legs, 0).On(J.Pack));
        // The jaw has a joint of its own, so it can move apart from the head.
        return body.Add(figure.OnHead(BuildHead())).Add(figure.OnHead(ClerkHead.Jaw(Skin), J.Jaw));
    }

    private static Geometry BuildWardrobe()
    {
        var wardrobe = Cube(1.02f, .94f, .62f, Suit, 0).Move(0, .53f, 0);
        wardrobe.Add(Cube(1.12f, .12f, .72f, Paints.WoodLow, .03f), 0, .06f, 0);
        wardrobe
            .Add(Cube(1.10f, .07f, .70f, Paints.Wood, 0), 0, .99f, 0)
            .Add(Cube(1.24f, .09f, .82f, Paints.WoodLow, .035f), 0, 1.06f, 0);
        wardrobe.Add(Cube(1.06f, .03f, .64f, Suit.Times(1.25f), 0), 0, 1.105f, 0);
        foreach (var side in Side.Both)
            wardrobe.AddFine(Cube(.03f, .62f, .40f, Suit.Times(1.25f), 0), side.Sign * .515f, .52f, 0);
        // Inside, a second suit of the same kind waits on its hanger.
        wardrobe.Add(Cube(.44f, .84f, .01f, Paints.Ink, 0), .25f, .53f, .312f);
        // Hanger, suit and bow are centred on x .25, the middle of the left door, and at about the
        // depth of its panel, so they are hidden until it opens.
        wardrobe.AddFine(
            Extrude(.02f, 0, Paints.WoodHigh, new(-.14f, -.05f), new(.14f, -.05f), new(0, .05f)),
            .25f,
            .80f,
            .325f
        );
        wardrobe.AddFine(
            Extrude(
                .02f,
                0,
                Suit.Times(1.3f),
                new(-.16f, -.40f),
                new(.16f, -.40f),
                new(.14f, 0),
                new(.04f, .04f),
                new(0, -.1f),
                new(-.04f, .04f),
                new(-.14f, 0)
            ),
            .25f,
            .72f,
            .322f
        );
        wardrobe.AddFine(BuildBow(.45f), .25f, .72f, .34f);
        // The right door and the big bow belong to the wardrobe, so they stay where they are when
        // the left door swings.
        return wardrobe.Add(BuildDoor(-1)).Add(BuildBow(1), 0, .90f, .40f);
    }

    /// <summary>Half of his front: a panel with a lapel and a strip of shirt.</summary>
    private static Geometry BuildDoor(float side)
    {
        // Drawn for the left side. The panel runs from x .005 to .505, which leaves a seam of .01
        // between the two doors.
        var door = Cube(.50f, .86f, .05f, Suit.Times(1.12f), 0).Move(.255f, .53f, .34f);
        door.Add(Extrude(.02f, 0, Paints.Paper, new(.01f, .96f), new(.01f, .36f), new(.20f, .96f)), 0, 0, .37f);
        door.Add(
            Extrude(
                .035f,
                .01f,
                Suit.Times(1.6f),
                new(.20f, .96f),
                new(.01f, .36f),
                new(.02f, .28f),
                new(.30f, .70f),
                new(.25f, .74f),
                new(.33f, .80f),
                new(.30f, .96f)
            ),
            0,
            0,
            .38f
        );
        door.Add(Ball(.035f, Paints.Gold, 0), .055f, .22f, .39f).Add(Ball(.035f, Paints.Gold, 0), .055f, .33f, .39f);
        // Side is 1 or -1, and -1 mirrors the finished door across the middle. Any other size
        // would stretch it as well.
        return door.Scale(side, 1, 1);
    }

    private static Geometry BuildBow(float size)
    {
        var half = Extrude(.09f, .02f, Paints.Wax, new(0, -.03f), new(.17f, -.10f), new(.17f, .10f), new(0, .03f));
        // The knot is added after mirroring, so there is only one. Scaling happens about the knot,
        // before the caller moves the bow to its place.
        return half.Mirror().Add(Cube(.07f, .08f, .12f, Paints.Wax.Times(1.2f), 0)).Scale(size);
    }

    private static Geometry BuildHead()
    {
        var head = ClerkHead.Build(Skin, .42f);
        // Dark glasses, at night, underground.
        var glasses = Cube(.50f, .04f, .05f, Paints.Ink, 0).Move(0, .275f, .28f);
        foreach (var side in Side.Both)
            glasses.Add(Cube(.20f, .12f, .05f, Paints.Ink.Times(.9f), .015f).Gloss(1), side.Sign * .12f, .235f, .30f);
        return head.Add(glasses);
    }
}

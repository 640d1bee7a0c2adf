/*
 * Models the chest that bites: box, lid, lock, eyes and a paper tongue, each bound to a joint of
 * its own so that StrongboxClips can move them apart. The rig and the geometry use the same
 * coordinates, so a part's place and its joint have to be changed together. The tongue borrows the
 * three joints of the right leg as a chain.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>
/// A chest that was a chest. Shut it looks like any other; its teeth are coins and its tongue is a receipt.
/// </summary>
[Content]
public static class Strongbox
{
    /// <summary>The length of each of the tongue's three parts, in metres.</summary>
    private const float Fold = .36f;
    /// <summary>
    /// The z of the lid's back edge. The lid is modelled with its hinge at 0 and then moved here.
    /// </summary>
    private const float Hinge = -.32f;
    /// <summary>
    /// The root of the tongue. Body reads it while it initialises, so it has to stand above Body.
    /// </summary>
    private static readonly Vector3 Throat = new(0, .53f, -.2f);

    public static Character Body { get; } =
        new(
            "Strongbox",
            new Rig(
                WorldScale.UnitsPerMetre,
                (J.Hips, 0, 0, 0),
                (J.Chest, 0, .5f, 0),
                (J.Head, 0, .52f, Hinge),
                (J.Jaw, 0, .58f, .37f),
                (J.Pack, 0, .5f, -.04f),
                (J.Tool, 0, .62f, .30f),
                (J.LegR, Throat.X, Throat.Y, Throat.Z),
                (J.ShinR, Throat.X, Throat.Y, Throat.Z + Fold),
                (J.FootR, Throat.X, Throat.Y, Throat.Z + Fold * 2)
            ),
            Build
        );

    private static Geometry Build()
    {
        var box = CaveMachines.BuildChest(Paints.Wood, Paints.Iron);
        // Seven teeth below and six above, with nearly the same spacing of .137, so the upper ones
        // come down in the gaps between the lower.
        box.Add(BuildTeeth(.5f, 7, .25f, 1), 0, .515f, 0);
        // Removes faces more than .685 in front of the hinge, which is z .365 on the body.
        // BuildLock's plate sits there, on a joint of its own.
        var lid = CaveMachines.BuildChestLid(Paints.Wood, Paints.Iron).Drop((middle, _) => middle.Z > .685f);
        lid.Add(Cube(.88f, .02f, .58f, Color.Hex(0x5A2433), 0), 0, -.005f, .32f);
        // Counted from the hinge, so .575 comes to z .255, just above the lower row at .25.
        lid.Add(BuildTeeth(.42f, 6, .575f, -1), 0, -.01f, 0);
        var body = box.On(J.Hips).Add(lid.Move(0, .52f, Hinge).On(J.Head));
        return body.Add(BuildLock().On(J.Jaw)).Add(BuildEyes().On(J.Pack)).Add(BuildTongue());
    }

    /// <summary>Teeth made of coins, set on edge.</summary>
    private static Geometry BuildTeeth(float half, int count, float front, float up)
    {
        var teeth = new Geometry();
        for (var i = 0; i < count; i++)
        {
            // Spreads the teeth evenly over 82 percent of the half width to either side: for .5
            // and 7 from -.41 to .41. The count must be at least 2, since 1 divides zero by zero.
            var x = (i / (count - 1f) * 2 - 1) * half * .82f;
            var size = .075f + .012f * (i % 2);
            var coin = Lathe(8, i % 3 == 1 ? Paints.Gold.Times(.85f) : Paints.Gold, (size, -.014f), (size, .014f));
            // The turn sets the coin on edge. Its middle is half a radius out, so a quarter of it
            // stays sunk in the rim. The row bends back towards the sides, by .02 at x .41.
            teeth.Add(coin.Turn(90, 0, 0), x, up * size * .5f, front - x * x * .12f);
        }
        return teeth;
    }

    private static Geometry BuildLock()
    {
        var plate = Cube(.22f, .26f, .08f, Paints.Gold, .02f);
        return plate.Add(Cube(.045f, .10f, .02f, Paints.Ink, 0), 0, -.03f, .045f).Move(0, .50f, .37f);
    }

    private static Geometry BuildEyes()
    {
        var eyes = new Geometry();
        foreach (var side in Side.Both)
        {
            // The pupils are shifted towards the middle, which makes him squint a little.
            var eye = Ball(.10f, .115f, .09f, Color.Hex(0xFFE36B))
                .Glow(.7f)
                .Add(Ball(.04f, .065f, .03f, Paints.Ink, 0), -side.Sign * .012f, 0, .082f);
            eyes.Add(eye, side.Sign * .16f, .61f, .14f);
        }
        return eyes;
    }

    private static Geometry BuildTongue()
    {
        var tongue = new Geometry();
        // In the order of the chain, root first; the index also gives the distance from the
        // throat.
        J[] joints = [J.LegR, J.ShinR, J.FootR];
        for (var part = 0; part < joints.Length; part++)
        {
            // Starts at its joint and is a centimetre longer than the fold, so neighbouring parts
            // overlap and show no gap when they bend.
            var paper = Cube(.26f, .016f, Fold + .01f, Paints.Paper, 0).Move(0, 0, Fold / 2);
            for (var line = 0; line < 3; line++)
                paper.AddFine(
                    Cube(.16f - .03f * (line % 2), .004f, .025f, Paints.RockLow, 0),
                    -.02f,
                    .012f,
                    Fold * (.2f + line * .28f)
                );
            if (part == 2)
                paper.Add(Cube(.20f, .006f, .05f, Paints.Wax, 0), 0, .012f, Fold * .92f);
            // Part 0 starts at z -.2, part 1 at .16 and part 2 at .52, the places of the three
            // joints in the rig.
            tongue.Add(paper.Move(Throat + new Vector3(0, 0, part * Fold)).On(joints[part]));
        }
        return tongue;
    }
}

using System.Runtime.CompilerServices;
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>
/// The other eight members of the Water Board. All of them are her arms. Each is modelled flat on the table: out of the
/// water behind its root, over the rim, and 8 metres (13 units) forward.
/// </summary>
[Content]
public static class BoardMembers
{
    private const float Length = 8;
    private const float Ground = .35f;

    /// <summary>
    /// The joints of an arm in a row, from the water to the tip, with the place of each pivot along the arm.
    /// </summary>
    private static readonly (J Joint, float At)[] Links =
    [
        (J.Hips, -2),
        (J.Chest, 0),
        (J.ArmR, 1.6f),
        (J.ForeR, 3.2f),
        (J.HandR, 4.8f),
        (J.Tool, 6.4f),
    ];

    /// <summary>The sleeve takes the tint: every member has a suit of its own.</summary>
    public static Character Arm { get; } = new("Board member", MakeRig(), Build);

    // Things that it holds are drawn on the same joints.

    public static Model Ballot { get; } = Held(() => BuildBallot().Scale(1.4f));

    /// <summary>A bottle from the cooler. It is thrown full.</summary>
    public static Model Bottle { get; } = Held(() => BuildBottle().Move(0, -.75f, 0));

    /// <summary>The same bottle in flight, round its middle.</summary>
    public static Model FlyingBottle { get; } = Modeller.Make(() => BuildBottle().Move(0, -.75f, 0), Shading.Part);

    /// <summary>A handkerchief for an adjournment.</summary>
    public static Model Handkerchief { get; } = Held(BuildHandkerchief);

    private static Rig MakeRig() =>
        new(WorldScale.UnitsPerMetre, [.. Links.Select(link => (link.Joint, 0f, Ground, MathF.Max(link.At, 0)))]);

    /// <summary>Puts a thing on the tip: its top points where the arm points.</summary>
    private static Model Held(Func<Geometry> build, [CallerMemberName] string name = "") =>
        Modeller.Make(() => build().Turn(90, 0, 0).Move(0, Ground, Length - .1f).On(J.Tool), Shading.Part, name);

    private static Geometry Build()
    {
        var arm = Bilge.Arm(15, -1.6f, Length, .62f, .17f);
        var sleeve = new (float, float)[13];
        for (var i = 0; i < sleeve.Length; i++)
            sleeve[i] = (.70f - .005f * i, -2.4f + i * .425f);
        var cloth = Lathe(10, ColorMath.Grey(.72f), sleeve).Smooth(40).Tint();
        var face = 0;
        cloth.Each(side => Array.Fill(side.Colors, ColorMath.Grey(face++ % 2 == 0 ? .72f : .80f)));
        var cuff = Lathe(10, Color.Hex(0xF8F4FC), (.56f, 2.6f), (.66f, 2.66f), (.64f, 3.12f), (.52f, 3.14f)).Smooth(30);
        cuff.Add(Ball(.10f, Paints.Gold, 0), .55f, 2.9f, .36f).Add(Ball(.10f, Paints.Gold, 0), -.55f, 2.9f, .36f);
        arm.Add(cloth.Add(cuff).Turn(90, 0, 0).Move(0, Ground, 0));
        return arm.OnChain(point => point.Z, .5f, Links);
    }

    private static Geometry BuildBallot()
    {
        var ballot = Cube(1.25f, 1.0f, .07f, Paints.Paper, .02f).Glow(.55f).Move(0, 1.05f, 0);
        ballot.Add(Lathe(6, Paints.WoodHigh, (.05f, -.2f), (.05f, .7f)));
        foreach (var face in (float[])[-1, 1])
        {
            var tick = Cube(.16f, .36f, .03f, Color.Hex(0x3FA06A), 0).Turn(0, 0, 42).Move(-.24f, .96f, 0);
            tick.Add(Cube(.16f, .78f, .03f, Color.Hex(0x3FA06A), 0).Turn(0, 0, -36), .10f, 1.10f, 0);
            ballot.Add(tick.Move(0, 0, face * .045f));
        }
        return ballot;
    }

    private static Geometry BuildBottle()
    {
        var water = Color.Hex(0x6AC4E8);
        var bottle = Lathe(
            10,
            water,
            (.42f, 0),
            (.50f, .08f),
            (.50f, .34f),
            (.45f, .42f),
            (.50f, .50f),
            (.50f, .76f),
            (.45f, .84f),
            (.50f, .92f),
            (.46f, 1.16f),
            (.20f, 1.40f),
            (.17f, 1.56f)
        );
        bottle.Smooth(35).Gradient(0, 1.3f, Color.Hex(0x3F8FC4), Color.Hex(0xB4E8F8)).Gloss(1);
        return bottle.Add(Lathe(8, Color.Hex(0x3F5FA8), (.19f, 1.5f), (.21f, 1.62f), (.16f, 1.66f)));
    }

    private static Geometry BuildHandkerchief() =>
        Extrude(
                .03f,
                0,
                Color.Hex(0xF8F4FC),
                new(0, -.1f),
                new(.42f, .28f),
                new(.30f, .92f),
                new(-.12f, .80f),
                new(-.46f, .94f),
                new(-.36f, .30f)
            )
            .Warp(point => point with { Z = point.Z + .12f * MathF.Sin(point.Y * 6) });
}

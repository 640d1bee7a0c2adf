/*
 * Shapes the arch, the two doors and the two clock hands as separate models, so that doors can
 * swing and hands can turn while the arch stands still. Left is at +x. Each moving part is
 * modelled about its own pivot and belongs at the matching place: the doors at their hinges, the
 * hands at ClockPlace. Those places come from the same constants as the arch, so a change of Width
 * or ClockHeight moves both together.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Matches;

/// <summary>The market's gate with its clock. It opens for players with a stamp.</summary>
[Content]
public static class MarketGate
{
    private const float Width = 3.6f;
    private const float Height = 3.1f;
    private const float ClockHeight = 4.35f;

    /// <summary>
    /// Stays above Arch, because static initialisers run in the order of the text and BuildArch
    /// reads this colour.
    /// </summary>
    private static readonly Color Stone = Color.Hex(0x8F879C);

    public static Model Arch { get; } = Modeller.Make(BuildArch, Shading.Building, "Market gate");

    /// <summary>
    /// The left door. It turns about its own edge, which is the origin; the right one is the same, mirrored.
    /// </summary>
    public static Model LeftDoor { get; } = Modeller.Make(() => BuildDoor(1), name: "Left market door");
    public static Model RightDoor { get; } = Modeller.Make(() => BuildDoor(-1), name: "Right market door");

    /// <summary>A hand of the clock. It points up; turn it about z.</summary>
    public static Model HourHand { get; } = Modeller.Make(() => BuildHand(.4f, .1f), Shading.None, "Hour hand");
    public static Model MinuteHand { get; } = Modeller.Make(() => BuildHand(.62f, .07f), Shading.None, "Minute hand");

    public static Vector3 LeftHinge { get; } = WorldScale.ToObject(new(Width / 2, 0, 0));
    public static Vector3 RightHinge { get; } = WorldScale.ToObject(new(-Width / 2, 0, 0));
    /// <summary>
    /// The rim of the face reaches z = .42 + .16 = .58, so at .62 the hands turn just in front of
    /// it.
    /// </summary>
    public static Vector3 ClockPlace { get; } = WorldScale.ToObject(new(0, ClockHeight, .62f));

    private static Geometry BuildArch()
    {
        var gate = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            for (var row = 0; row < 5; row++)
            {
                var tone = Stone.Times(.9f + .2f * Noise.Hash(row, (int)side, 3));
                // Blocks are .66 high but only .65 apart, so they overlap a little and show no
                // gap. Odd rows are .1 narrower.
                gate.Add(
                    Cube(1.02f - row % 2 * .1f, .66f, 1.02f, tone, .07f),
                    side * (Width / 2 + .5f),
                    .33f + row * .65f,
                    0
                );
            }
            gate.Add(Lantern(Paints.LampLight).Scale(1.5f), side * (Width / 2 + .5f), 3.2f, .78f);
        }
        gate.Add(Plank(Width + 2.5f, .42f, 1.1f, 5, .05f), 0, Height + .36f, 0);
        // Houses have gables; the market has a face.
        var gable = Extrude(
            .8f,
            .05f,
            Stone.Times(1.06f),
            new(-1.9f, 0),
            new(1.9f, 0),
            new(1.35f, .9f),
            new(.75f, 1.75f),
            new(0, 2.05f),
            new(-.75f, 1.75f),
            new(-1.35f, .9f)
        );
        gate.Add(gable, 0, Height + .55f, 0);
        // The face is made lying flat and stood up by the last turn, which brings -z to the top.
        // So the mark for hour 0 starts at z = -.7, and every third mark is twice as long.
        var face = Hoop(16, Paints.Gold, (.9f, 0), (1.04f, .04f), (1.0f, .14f), (.88f, .16f));
        face.Add(Lathe(16, Color.Hex(0xFFF6DC), (.92f, .02f), (.92f, .1f)).Glow(.7f));
        for (var hour = 0; hour < 12; hour++)
            face.Add(
                Cube(.06f, .03f, hour % 3 == 0 ? .2f : .1f, Paints.Ink, 0).Move(0, .11f, -.7f).Turn(0, hour * 30, 0)
            );
        return gate.Add(face.Turn(90, 0, 0), 0, ClockHeight, .42f);
    }

    private static Geometry BuildDoor(float side)
    {
        const float Half = Width / 2;

        var door = Boards(Half - .04f, Height, .16f, 4, 3).Move(0, Height / 2, 0);
        foreach (var height in (float[])[.5f, 1.6f, 2.7f])
            door.Add(Cube(Half - .1f, .2f, .22f, Paints.IronLow, .02f), 0, height, 0);
        door.Add(
            Hoop(8, Paints.Gold, (.17f, -.03f), (.22f, 0), (.17f, .03f)).Turn(90, 0, 0),
            side * (.2f - Half / 2),
            1.5f,
            .16f
        );
        // Moves the door's edge to the origin. The left one then spans x from -1.78 to -.02, and
        // with its hinge at 1.8 it leaves .02 free at either end.
        return door.Move(-side * Half / 2, 0, 0);
    }

    private static Geometry BuildHand(float length, float width) =>
        Extrude(
            .03f,
            0,
            Paints.Ink,
            new(-width, -.1f),
            new(width, -.1f),
            new(width * .6f, length * .7f),
            new(0, length),
            new(-width * .6f, length * .7f)
        );
}

/*
 * Builds the keyframed clips of the piano lid, the hedge and the lift doors. Each key is a time in
 * seconds, then x, y and z. Doors and Roll each make two opposite clips by swapping the ends, so
 * one starts where the other stops.
 */
namespace Torvik.Content.Floors;

/// <summary>How the machines of the Penthouse move. Paths are the names of their pieces.</summary>
public static class PenthouseClips
{
    /// <summary>World units that a hedge rolls.</summary>
    public const float HedgeWay = 6;

    /// <summary>Degrees by which its wheels turn for each of these units.</summary>
    public const float WheelTurn = 175;

    /// <summary>
    /// The first and last keys are equal, so the loop closes without a jump.
    /// </summary>
    public static readonly Clip PianoDreams = new Clip("Piano dreams", 5, loop: true).Move(
        Channel.Turn,
        "Lid",
        (0, 0, 0, -54),
        (2.5f, 0, 0, -57),
        (5, 0, 0, -54)
    );

    public static readonly Clip HedgeWaits = new Clip("Hedge waits", 3, loop: true).Move(
        Channel.Turn,
        "Body",
        (0, 0, 0, 0),
        (1.5f, 0, 0, .8f),
        (3, 0, 0, 0)
    );
    public static readonly Clip HedgeRolls = Roll("Hedge rolls", 0, HedgeWay);
    public static readonly Clip HedgeRollsBack = Roll("Hedge rolls back", HedgeWay, 0);

    public static readonly Clip DoorsOpen = Doors("Doors open", from: 0, to: PenthouseWorks.LiftDoorTravel);
    public static readonly Clip DoorsShut = Doors("Doors shut", from: PenthouseWorks.LiftDoorTravel, to: 0);

    private static Clip Doors(string name, float from, float to)
    {
        const float Seconds = .5f;
        // Distance of each leaf from the middle when closed; the left one mirrors it at -.5.
        const float Shut = .5f;

        return new Clip(name, Seconds)
            .Move(Channel.Position, "Left", (0, -Shut - from, 0, 0), (Seconds, -Shut - to, 0, 0))
            .Move(Channel.Position, "Right", (0, Shut + from, 0, 0), (Seconds, Shut + to, 0, 0));
    }

    /// <summary>
    /// The body first rises by .1 on the spot for .2 seconds, then sinks again while it travels.
    /// </summary>
    private static Clip Roll(string name, float from, float to) =>
        new Clip(name, 2.6f).Move(Channel.Position, "Body", (0, from, 0, 0), (.2f, from, .1f, 0), (2.6f, to, 0, 0));
}

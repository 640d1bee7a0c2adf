/*
 * These clips are lists of keys: each key is a time in seconds followed by the values of its
 * channel, and each path leads to a child of the animated object. CisternMachines puts the clips
 * into its controllers and has to name its pieces to match. Keys for position hold places within
 * the parent, not offsets, so they repeat the resting places given there. PlugLeaves and LiftOpens
 * are public because CisternFloor times sounds and prizes by them, which keeps those in step when
 * a clip changes.
 */
namespace Torvik.Content.Floors;

/// <summary>How the machines of the Cistern move. Paths are the names of their pieces.</summary>
public static class CisternClips
{
    /// <summary>Seconds after which the lever hits its stop.</summary>
    private const float LeverLands = .55f;

    /// <summary>Seconds after which the plug leaves its hole.</summary>
    public const float PlugLeaves = .9f;

    /// <summary>
    /// The wheel rocks 9 degrees and is back at 0 after 3 seconds, so the loop closes without a
    /// jump.
    /// </summary>
    public static readonly Clip PumpRests = new Clip("Pump rests", 3, loop: true).Move(
        Channel.Turn,
        "Wheel",
        E.Lin,
        (0, 0, 0, 0),
        (1.5f, 0, 0, 9),
        (3, 0, 0, 0)
    );
    /// <summary>
    /// The lever starts at -38, the turn that Pump gives it, draws back to -46, hits its stop at 40
    /// after .55 seconds and settles at 34. The wheel shares LeverLands and so stands still until
    /// that moment. Its 720 degrees are two full turns.
    /// </summary>
    public static readonly Clip PumpPulled = new Clip("Pump pulled", 5)
        .Move(Channel.Turn, "Lever", E.In, (0, -38, 0, 0), (.18f, -46, 0, 0), (LeverLands, 40, 0, 0), (.75f, 34, 0, 0))
        .Move(Channel.Turn, "Wheel", (0, 0, 0, 0), (LeverLands, 0, 0, 0), (2.4f, 0, 0, 420), (5, 0, 0, 720));

    /// <summary>
    /// Body and bell have keys at different times, so they do not sway in step, yet all three
    /// tracks end on their first values after 4 seconds.
    /// </summary>
    public static readonly Clip BuoySwims = new Clip("Buoy swims", 4, loop: true)
        .Move(
            Channel.Position,
            "Body",
            (0, 0, 0, 0),
            (1.1f, 0, .16f, 0),
            (2.3f, 0, -.06f, 0),
            (3.2f, 0, .08f, 0),
            (4, 0, 0, 0)
        )
        .Move(Channel.Turn, "Body", (0, 4, 0, 5), (1.3f, -5, 0, 1), (2.6f, 2, 0, -6), (4, 4, 0, 5))
        .Move(Channel.Turn, "Body/Bell", (0, 0, 0, -9), (1, 0, 0, 8), (2, 0, 0, -5), (3, 0, 0, 10), (4, 0, 0, -9));

    /// <summary>The buoy rings: somebody has struck it, or something below it is coming up.</summary>
    public static readonly Clip BuoyRings = new Clip("Buoy rings", 2.4f)
        .Move(
            Channel.Turn,
            "Body",
            (0, 0, 0, 0),
            (.12f, 17, 0, -6),
            (.7f, -12, 0, 5),
            (1.4f, 6, 0, -2),
            (2.4f, 0, 0, 0)
        )
        .Move(
            Channel.Turn,
            "Body/Bell",
            (0, 0, 0, 0),
            (.2f, 0, 0, 58),
            (.6f, 0, 0, -52),
            (1, 0, 0, 40),
            (1.4f, 0, 0, -26),
            (1.9f, 0, 0, 12),
            (2.4f, 0, 0, 0)
        );

    /// <summary>
    /// The resting height is added to each key because the key replaces the height of the cab.
    /// LiftComesUp starts from the same height.
    /// </summary>
    public static readonly Clip LiftWaits = new Clip("Lift waits", 3.4f, loop: true).Move(
        Channel.Position,
        "Cab",
        (0, 0, CisternWorks.LiftCabPlace.Y, 0),
        (1.7f, 0, CisternWorks.LiftCabPlace.Y + .09f, 0),
        (3.4f, 0, CisternWorks.LiftCabPlace.Y, 0)
    );

    /// <summary>Seconds until the door of the lift is open.</summary>
    public const float LiftOpens = 3.6f;

    /// <summary>The lift comes up, drips, and opens its door.</summary>
    public static readonly Clip LiftComesUp = new Clip("Lift comes up", 3.8f)
        .Move(
            Channel.Position,
            "Cab",
            (0, 0, CisternWorks.LiftCabPlace.Y, 0),
            (2.4f, 0, CisternWorks.LiftCabPlace.Y + CisternWorks.LiftTravel + .1f, 0),
            (2.7f, 0, CisternWorks.LiftCabPlace.Y + CisternWorks.LiftTravel, 0)
        )
        .Move(
            Channel.Position,
            "Cab/Left",
            (0, 0, 0, 0),
            (2.9f, 0, 0, 0),
            (LiftOpens, CisternWorks.LiftDoorTravel, 0, 0)
        )
        .Move(
            Channel.Position,
            "Cab/Right",
            (0, 0, 0, 0),
            (2.9f, 0, 0, 0),
            (LiftOpens, -CisternWorks.LiftDoorTravel, 0, 0)
        );

    /// <summary>
    /// Only the chain sways, 2 degrees to either side. Plug and chain keep the heights from
    /// PlugInBasin, -.5 and 7.3, which are also the first keys of PlugPulled.
    /// </summary>
    public static readonly Clip PlugSits = new Clip("Plug sits", 2.8f, loop: true).Move(
        Channel.Turn,
        "Chain",
        (0, 0, 0, 2),
        (1.4f, 0, 0, -2),
        (2.8f, 0, 0, 2)
    );

    /// <summary>Somebody has pulled the plug. The board clearly said not to.</summary>
    public static readonly Clip PlugPulled = new Clip("Plug pulled", 4)
        .Move(
            Channel.Position,
            "Plug",
            (0, 0, -.5f, 0),
            (.5f, 0, -.4f, 0),
            (PlugLeaves, 0, 1.2f, 0),
            (1.6f, 0, .9f, 0),
            (4, 0, 1, 0)
        )
        .Move(
            Channel.Position,
            "Chain",
            (0, 0, 7.3f, 0),
            (.5f, 0, 7.4f, 0),
            (PlugLeaves, 0, 9, 0),
            (1.6f, 0, 8.7f, 0),
            (4, 0, 8.8f, 0)
        )
        .Move(Channel.Size, "Whirl", (0, .01f), (PlugLeaves, .01f), (1.9f, 1))
        .Move(Channel.Turn, "Whirl", E.Lin, (0, 0, 0, 0), (4, 0, 1080, 0));
    /// <summary>
    /// A lever pulled earlier starts this clip without PlugPulled, so single keys hold what that
    /// one ends with: the whirl at size 1, the plug at 1 and the chain at 8.8. The chain is no
    /// child of the plug, so its keys must stay 7.8 above those of the plug, here as in PlugPulled.
    /// </summary>
    public static readonly Clip WhirlTurns = new Clip("Whirl turns", 1.4f, loop: true)
        .Move(Channel.Turn, "Whirl", E.Lin, (0, 0, 0, 0), (.7f, 0, 180, 0), (1.4f, 0, 360, 0))
        .Move(Channel.Size, "Whirl", (0, 1))
        .Move(Channel.Position, "Plug", (0, 0, 1, 0))
        .Move(Channel.Position, "Chain", (0, 0, 8.8f, 0));
}

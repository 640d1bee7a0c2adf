/*
 * Holds the movements of piano, hedge and lift as clips that are built once and shared. Each path
 * names a piece below the object that carries the animator, so it has to match the names given in
 * PenthouseMachines. Clips that follow one another meet in the same pose: the hedge rolls back
 * from where it rolled to, and the lift sinks from the height it rose to.
 */
namespace Torvik.Content.Places;

/// <summary>How the machines of the Penthouse move. Paths are the names of their pieces.</summary>
public static class PenthouseClips
{
    /// <summary>Seconds between two notes.</summary>
    public const float Beat = .28f;

    /// <summary>World units that a hedge rolls, and the degrees by which its wheels turn for it.</summary>
    public const float HedgeWay = 6;
    /// <summary>
    /// Degrees for the whole HedgeWay, nearly three turns. Over 6 units that suits a wheel with a
    /// radius of about .33; if the way or the wheel changes and this doesn't, the wheels slide.
    /// </summary>
    const float WheelTurn = 1048;

    public static readonly Clip PianoDreams = new Clip("Piano dreams", 5, loop: true).Move(
        Channel.Turn,
        "Lid",
        (0, 0, 0, -54),
        (2.5f, 0, 0, -57),
        (5, 0, 0, -54)
    );

    /// <summary>A tune that everybody in the village knows; eight beats.</summary>
    public static readonly Clip PianoPlays = Play([0, 2, 4, 2, 5, 4, 2, 1]);

    public static readonly Clip HedgeWaits = new Clip("Hedge waits", 3, loop: true).Move(
        Channel.Turn,
        "Body",
        (0, 0, 0, 0),
        (1.5f, 0, 0, .8f),
        (3, 0, 0, 0)
    );
    public static readonly Clip HedgeRolls = Roll("Hedge rolls", 0, HedgeWay);
    public static readonly Clip HedgeRollsBack = Roll("Hedge rolls back", HedgeWay, 0);

    public static readonly Clip LiftWaits = new Clip("Lift waits", 1, loop: true).Move(
        Channel.Position,
        "Cab",
        (0, 0, 0, 0),
        (1, 0, 0, 0)
    );

    /// <summary>Doors shut, up, doors open: 4.2 seconds.</summary>
    public static readonly Clip LiftRises = new Clip("Lift rises", 4.2f)
        .Move(Channel.Position, "Cab", (0, 0, 0, 0), (.8f, 0, 0, 0), (3.2f, 0, PenthouseWorks.LiftTravel, 0))
        .Move(Channel.Position, "Cab/Left", Door(-1))
        .Move(Channel.Position, "Cab/Right", Door(1));

    public static readonly Clip LiftSinks = new Clip("Lift sinks", 4.2f)
        .Move(
            Channel.Position,
            "Cab",
            (0, 0, PenthouseWorks.LiftTravel, 0),
            (.8f, 0, PenthouseWorks.LiftTravel, 0),
            (3.2f, 0, 0, 0)
        )
        .Move(Channel.Position, "Cab/Left", Door(-1))
        .Move(Channel.Position, "Cab/Right", Door(1));

    /// <summary>
    /// Side is -1 for the left door and 1 for the right. The doors are shut at .6, before the cab
    /// starts at .8, and open from 3.4, after it has stopped at 3.2; both lift clips rely on these
    /// gaps.
    /// </summary>
    static (float, float, float, float)[] Door(int side)
    {
        var (shut, open) = (side * .5f, side * (.5f + PenthouseWorks.LiftDoorTravel));
        return [(0, open, 0, 0), (.6f, shut, 0, 0), (3.4f, shut, 0, 0), (4.2f, open, 0, 0)];
    }

    /// <summary>
    /// Notes are key numbers from 0, one for each beat. Note 2 falls on beats 1, 3 and 6, so "Key
    /// 3" goes down three times, first between .29 and .52 seconds. A key is up again .24 after its
    /// beat, before the next begins at .28, so even a repeated note keeps its times in order.
    /// </summary>
    static Clip Play(int[] notes)
    {
        var clip = new Clip("Piano plays", notes.Length * Beat);
        for (var key = 0; key < PenthouseWorks.Keys; key++)
        {
            var moves = new List<(float, float, float, float)> { (0, 0, 0, 0) };
            for (var beat = 0; beat < notes.Length; beat++)
                if (notes[beat] == key)
                    moves.AddRange([
                        (beat * Beat + .01f, 0, 0, 0),
                        (beat * Beat + .06f, 0, -PenthouseWorks.KeyTravel, 0),
                        (beat * Beat + .24f, 0, 0, 0),
                    ]);
            if (moves.Count > 1)
                clip = clip.Move(Channel.Position, $"Keys/Key {key + 1}/Ivory", [.. moves]);
        }
        return clip.Move(Channel.Turn, "Lid", (0, 0, 0, -54), (Beat, 0, 0, -62), (notes.Length * Beat, 0, 0, -54));
    }

    /// <summary>
    /// Turns the way into degrees by its share of HedgeWay: 0 to 6 gives 0 to 1048, and 6 to 0 runs
    /// the wheels backwards. For the first .2 seconds the body only lifts by .1, and the wheels
    /// hold still until it sets off.
    /// </summary>
    static Clip Roll(string name, float from, float to)
    {
        var (first, last) = (from / HedgeWay * WheelTurn, to / HedgeWay * WheelTurn);
        var clip = new Clip(name, 2.6f).Move(
            Channel.Position,
            "Body",
            (0, from, 0, 0),
            (.2f, from, .1f, 0),
            (2.6f, to, 0, 0)
        );
        for (var wheel = 1; wheel <= 4; wheel++)
            clip = clip.Move(
                Channel.Turn,
                $"Body/Wheel {wheel}",
                (0, 0, 0, -first),
                (.2f, 0, 0, -first),
                (2.6f, 0, 0, -last)
            );
        return clip;
    }
}

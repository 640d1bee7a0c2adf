/*
 * Puts together piano, hedge and lift, each with an animator at its root and pieces named as the
 * paths in PenthouseClips expect. The controllers are static, so all copies of a machine share
 * one. No transition leads into the playing, rolling, rising or sinking states; starting them
 * falls to whoever uses the machine.
 */
using Torvik.Content.Mining;

namespace Torvik.Content.Places;

/// <summary>The machines of the Penthouse, put together so that their clips find every piece. What they are good for is up to others.</summary>
[Content]
public static class PenthouseMachines
{
    static readonly AnimatorController PianoMovements = new()
    {
        ["Dreams"] = new(PenthouseClips.PianoDreams),
        ["Plays"] = new(PenthouseClips.PianoPlays) { { When.End, "Dreams" } },
    };
    /// <summary>
    /// "Rolls" has no way out of its own, so the hedge stays at the far end until "RollsBack" is
    /// started. Only that one ends where "Waits" belongs.
    /// </summary>
    static readonly AnimatorController HedgeMovements = new()
    {
        ["Waits"] = new(PenthouseClips.HedgeWaits),
        ["Rolls"] = new(PenthouseClips.HedgeRolls),
        ["RollsBack"] = new(PenthouseClips.HedgeRollsBack) { { When.End, "Waits" } },
    };
    /// <summary>
    /// "Rises" must not lead to "Waits", whose clip holds the cab at height 0 and would drop it
    /// from the top at once.
    /// </summary>
    static readonly AnimatorController LiftMovements = new()
    {
        ["Waits"] = new(PenthouseClips.LiftWaits),
        ["Rises"] = new(PenthouseClips.LiftRises),
        ["Sinks"] = new(PenthouseClips.LiftSinks) { { When.End, "Waits" } },
    };

    /// <summary>Each key has the colour of an ore: the last seven, from the left.</summary>
    public static GameObject Piano()
    {
        const float KeyWidth = .3f * WorldScale.UnitsPerMetre;

        var keys = new GameObject("Keys", at: PenthouseWorks.PianoKeysPlace);
        for (var i = 0; i < PenthouseWorks.Keys; i++)
            keys.Add(
                new GameObject($"Key {i + 1}", at: new((PenthouseWorks.Keys / 2 - i) * KeyWidth, 0, 0))
                {
                    // The clip sets the position of this inner piece. Were it to move the key
                    // itself, the key's place in the row would be overwritten.
                    new GameObject("Ivory")
                    {
                        new MeshRenderer
                        {
                            // Counts from the end of the list: with seven keys the first takes the
                            // seventh from last and the seventh takes the last. The list needs at
                            // least as many ores as there are keys.
                            Model = PenthouseWorks.PianoKey,
                            Tint = OreSettings.All[^(PenthouseWorks.Keys - i)].Color,
                        },
                    },
                }
            );
        return new("Piano")
        {
            new Animator { Controller = PianoMovements, Culling = AnimatorCulling.Pose },
            new MeshRenderer { Model = PenthouseWorks.Piano },
            new GameObject("Lid", at: PenthouseWorks.PianoLidPlace, turn: new(0, 0, -54))
            {
                new MeshRenderer { Model = PenthouseWorks.PianoLid },
            },
            keys,
        };
    }

    /// <summary>Rolls to its right, on two lengths of track.</summary>
    public static GameObject Hedge()
    {
        const float Track = 4 * WorldScale.UnitsPerMetre;

        // Whatever rolls hangs below this piece, collider and wheels included, because the clip
        // moves "Body". The tracks are added to the hedge itself and stay where they are.
        var body = new GameObject("Body")
        {
            new MeshRenderer { Model = PenthouseWorks.Hedge },
            new BoxCollider { Centre = new(0, 1.6f, 0), Size = new(5.2f, 3.2f, 1.9f) },
        };
        for (var i = 0; i < 4; i++)
            body.Add(
                new GameObject($"Wheel {i + 1}", at: PenthouseWorks.HedgeWheelPlaces[i])
                {
                    new MeshRenderer { Model = PenthouseWorks.HedgeWheel },
                }
            );
        var hedge = new GameObject("Hedge")
        {
            new Animator { Controller = HedgeMovements, Culling = AnimatorCulling.Pose },
            body,
        };
        foreach (var x in (float[])[0, Track])
            hedge.Add(
                new GameObject("Track", at: new(x, 0, 0))
                {
                    new MeshRenderer { Model = PenthouseWorks.HedgeTrack, CastsShadow = false },
                }
            );
        return hedge;
    }

    public static GameObject GlassLift()
    {
        // Where a door stands when shut, the same .5 as in PenthouseClips.Door. With the door's
        // travel added, the doors are built open, just as the lift clips begin and end.
        const float Open = .5f;

        return new("Glass lift")
        {
            new Animator { Controller = LiftMovements, Culling = AnimatorCulling.Pose },
            new MeshRenderer { Model = PenthouseWorks.LiftShaft },
            new GameObject("Cab")
            {
                new MeshRenderer { Model = PenthouseWorks.LiftCab },
                Door("Left", -Open - PenthouseWorks.LiftDoorTravel),
                Door("Right", Open + PenthouseWorks.LiftDoorTravel),
            },
        };
    }

    static GameObject Door(string name, float x) =>
        new(name, at: new(x, 0, 0))
        {
            new MeshRenderer { Model = PenthouseWorks.LiftDoor, CastsShadow = false },
        };
}

using Oskel;
using Torvik.Content.Mining;
using Torvik.Content.Sounds;
using Torvik.Followers;
using Torvik.Hero;
using Torvik.Machines;
using Torvik.Places;

namespace Torvik.Content.Floors;

/// <summary>The machines of the Penthouse, put together so that their clips find every piece.</summary>
[Content]
public static class PenthouseMachines
{
    /// <summary>True while the cab of a lift is on its way.</summary>
    public static readonly AnimBool IsRidden = new("Ridden");

    private static readonly AnimBool MakesWay = new("Makes Way");

    /// <summary>A tune that everybody in the village knows, as the numbers of its keys.</summary>
    private static readonly int[] Tune = [0, 2, 4, 2, 5, 4, 2, 1];

    private static readonly AnimatorController PianoMovements = new() { ["Dreams"] = new(PenthouseClips.PianoDreams) };
    private static readonly AnimatorController HedgeMovements = new()
    {
        ["Waits"] = new(PenthouseClips.HedgeWaits) { { MakesWay, "Rolls", .1f } },
        ["Rolls"] = new(PenthouseClips.HedgeRolls) { { When.End & !MakesWay, "RollsBack" } },
        ["RollsBack"] = new(PenthouseClips.HedgeRollsBack) { { MakesWay, "Rolls", .4f }, { When.End, "Waits" } },
    };
    private static readonly AnimatorController DoorMovements = new()
    {
        ["Open"] = new(PenthouseClips.DoorsOpen) { { IsRidden, "Shut" } },
        ["Shut"] = new(PenthouseClips.DoorsShut) { { !IsRidden, "Open" } },
    };

    /// <summary>
    /// A piano. Each key has the colour of an ore: the last seven, from the left. For each ore that is dug nearby it
    /// plays a note.
    /// </summary>
    public static GameObject Piano()
    {
        const float KeyWidth = .3f * WorldScale.UnitsPerMetre;

        var keys = new GameObject("Keys", at: PenthouseWorks.PianoKeysPlace);
        var ivories = new Transform[PenthouseWorks.Keys];
        for (var i = 0; i < PenthouseWorks.Keys; i++)
        {
            var ivory = new GameObject("Ivory")
            {
                new MeshRenderer
                {
                    Model = PenthouseWorks.PianoKey,
                    Tint = OreSettings.All[^(PenthouseWorks.Keys - i)].Color,
                },
            };
            keys.Add(new GameObject($"Key {i + 1}", at: new((PenthouseWorks.Keys / 2 - i) * KeyWidth, 0, 0)) { ivory });
            ivories[i] = ivory.Transform;
        }
        return new("Piano")
        {
            new Animator { Controller = PianoMovements, Culling = AnimatorCulling.Pose },
            new MeshRenderer { Model = PenthouseWorks.Piano },
            new GameObject("Lid", at: PenthouseWorks.PianoLidPlace, turn: new(0, 0, -54))
            {
                new MeshRenderer { Model = PenthouseWorks.PianoLid },
            },
            keys,
            PenthouseSounds.PianoNote.ToObject(out var note, volume: .55f, reach: 60),
            new OrePiano
            {
                Keys = ivories,
                KeyTravel = PenthouseWorks.KeyTravel,
                Tune = Tune,
                Note = note,
            },
        };
    }

    public static GameObject Hedge() => Hedge(static () => { });

    /// <summary>
    /// A hedge that rolls to its right, on two lengths of track, when a player comes near. It comes back when nobody is
    /// there.
    /// </summary>
    /// <param name="rolled">Called when it has shown what stands behind it.</param>
    public static GameObject Hedge(Action rolled)
    {
        const float Track = 4 * WorldScale.UnitsPerMetre;

        // Wider than its whole way, so that it never rolls into anybody.
        const float Reach = 10;

        var animator = new Animator { Controller = HedgeMovements, Culling = AnimatorCulling.Pose };

        var body = new GameObject("Body")
        {
            new MeshRenderer { Model = PenthouseWorks.Hedge },
            new BoxCollider { Centre = new(0, 1.6f, 0), Size = new(5.2f, 3.2f, 1.9f) },
        };
        for (var i = 0; i < 4; i++)
            body.Add(
                new GameObject("Wheel", at: PenthouseWorks.HedgeWheelPlaces[i])
                {
                    new MeshRenderer { Model = PenthouseWorks.HedgeWheel },
                    // The hedge faces south.
                    new TransformRotationChanger
                    {
                        Target = body.Transform,
                        Multi = PenthouseClips.WheelTurn,
                        Offset = new(0, 180, 0),
                        WhereToUpdate = Updates.LateUpdate,
                    },
                }
            );
        var hedge = new GameObject("Hedge")
        {
            animator,
            body,
            GameSounds.CageRattles.ToObject(out var wheels, volume: .4f, reach: 24),
            new GameObject("Reach", at: new(PenthouseClips.HedgeWay / 2, 0, 0))
            {
                new SphereCollider { Radius = Reach, IsTrigger = true },
                new PlayerDetector
                {
                    Detected = { () => animator.Set(MakesWay, true), wheels.PlaySound, rolled },
                    DetectionLost = { () => animator.Set(MakesWay, false) },
                },
            },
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

    /// <summary>The shaft of a lift. It stands still while its cab travels.</summary>
    public static GameObject LiftShaft() => new("Glass lift") { new MeshRenderer { Model = PenthouseWorks.LiftShaft } };

    public static GameObject LiftCab()
    {
        const float Open = .5f;

        return new("Cab", tag: SeeThrough.StaysSolid)
        {
            new Animator { Controller = DoorMovements, Culling = AnimatorCulling.Pose },
            new MeshRenderer { Model = PenthouseWorks.LiftCab },
            Door("Left", -Open - PenthouseWorks.LiftDoorTravel),
            Door("Right", Open + PenthouseWorks.LiftDoorTravel),
        };
    }

    private static GameObject Door(string name, float x) =>
        new(name, at: new(x, 0, 0))
        {
            new MeshRenderer { Model = PenthouseWorks.LiftDoor, CastsShadow = false },
        };
}

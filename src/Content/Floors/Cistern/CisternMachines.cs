/*
 * Each public method builds a new tree of objects, which CisternFloor or CisternWaters can place
 * in the cave. The names of the children are the paths in CisternClips, counted from the object
 * that holds the Animator, so a piece that is renamed or moved to another parent no longer follows
 * its clip. The controllers are static and shared by all copies of a machine; they give the clips
 * the names by which handlers play them, such as Pulled or ComesUp.
 */
using Oskel;
using Torvik.Content.Sounds;
using Torvik.Hero;
using Torvik.Machines;

namespace Torvik.Content.Floors;

/// <summary>The machines of the Cistern, put together so that their clips find every piece.</summary>
[Content]
public static class CisternMachines
{
    private static readonly Color Foam = Color.Hex(0xC4ECFA);
    /// <summary>
    /// Pulled has no successor, so the pump does not go back to Rests by itself. CisternFloor plays
    /// it by name when the water is triggered.
    /// </summary>
    private static readonly AnimatorController PumpMovements = new()
    {
        ["Rests"] = new(CisternClips.PumpRests),
        ["Pulled"] = new(CisternClips.PumpPulled),
    };
    /// <summary>
    /// Ringing leads back to swimming when its clip ends, so the buoy can be set off again.
    /// </summary>
    private static readonly AnimatorController BuoyMovements = new()
    {
        ["Swims"] = new(CisternClips.BuoySwims),
        ["Rings"] = new(CisternClips.BuoyRings) { { When.End, "Swims" } },
    };
    /// <summary>
    /// The lift stays up once it has come: nothing follows ComesUp. FurnishBadWeather plays it by
    /// this name.
    /// </summary>
    private static readonly AnimatorController LiftMovements = new()
    {
        ["Waits"] = new(CisternClips.LiftWaits),
        ["ComesUp"] = new(CisternClips.LiftComesUp),
    };
    /// <summary>
    /// The first pull goes through Pulled into Whirls. For a plug pulled earlier, CisternFloor
    /// plays Whirls at once, so that state must not rely on Pulled having run.
    /// </summary>
    private static readonly AnimatorController PlugMovements = new()
    {
        ["Sits"] = new(CisternClips.PlugSits),
        ["Pulled"] = new(CisternClips.PlugPulled) { { When.End, "Whirls" } },
        ["Whirls"] = new(CisternClips.WhirlTurns),
    };

    /// <summary>
    /// The lever gets its -38 degrees here because PumpRests moves only the wheel. PumpPulled
    /// starts from the same angle, so a change to one needs the other.
    /// </summary>
    public static GameObject Pump() =>
        new("Pump")
        {
            new Animator { Controller = PumpMovements, Culling = AnimatorCulling.Pose },
            new MeshRenderer { Model = CisternWorks.Pump },
            Piece("Lever", CisternWorks.PumpLever, CisternWorks.PumpLeverPlace, new(-38, 0, 0)),
            Piece("Wheel", CisternWorks.PumpWheel, CisternWorks.PumpWheelPlace),
        };

    /// <summary>The waves of the spillway, along its front.</summary>
    /// <param name="delay">Seconds by which its first wave is later than that of others.</param>
    public static GameObject Surge(float delay) =>
        new("Surge")
        {
            new GameObject("Wave", active: false)
            {
                // The mesh and the foam sit inside the inactive Wave, so neither shows until the
                // wave is switched on. The sounds and the SurgeTrap, which is handed the wave, are
                // outside it and stay active.
                new MeshRenderer { Model = CisternWorks.Wave, CastsShadow = false },
                new ParticleSystem
                {
                    Loops = true,
                    RateByWay = 9,
                    Shape = new Box(new(4.4f, .3f, .5f)),
                    Lifetime = (.3f, .7f),
                    Speed = (1, 4.5f),
                    Gravity = 12,
                    Size = (.12f, .4f),
                    Color = Foam.WithAlpha(.85f),
                    OtherColor = Color.White,
                    MaxCount = 120,
                },
            }.As(out var wave),
            GameSounds.Rumble.ToObject(out var gurgle, volume: .5f, reach: 30),
            GameSounds.Splash.ToObject(out var splash, pitchDeviation: .1f, reach: 30),
            new SurgeTrap
            {
                Wave = wave,
                StartingDelay = delay,
                OnWarning = { gurgle.PlaySound },
                OnSurge = { splash.PlaySound },
            },
        };

    /// <summary>A buoy that rings for people who pass by on the quay.</summary>
    public static GameObject BellBuoy()
    {
        // The bell can be heard for 26 units, so a player who sets it off at 12 is well within its
        // reach.
        const float Hearing = 12;

        // Made ahead of the tree because the detector's handler needs it. It still goes on the
        // outermost object, where the path Body/Bell begins.
        var animator = new Animator { Controller = BuoyMovements, Culling = AnimatorCulling.Pose };
        return new("Bell buoy")
        {
            animator,
            GameSounds.PanBong.ToObject(out var bell, volume: .5f, pitchDeviation: .08f, reach: 26),
            new GameObject("Hearing")
            {
                new SphereCollider { Radius = Hearing, IsTrigger = true },
                new PlayerDetector { Detected = { () => animator.Play("Rings", .1f), bell.PlaySound } },
            },
            new GameObject("Body")
            {
                new MeshRenderer { Model = CisternWorks.Buoy },
                Piece("Bell", CisternWorks.BuoyBell, CisternWorks.BuoyBellPlace),
            },
        };
    }

    /// <summary>
    /// The doors are children of the cab and rise with it. Both have the same model and the same
    /// place; only their names tell them apart, by which LiftComesUp slides them in opposite
    /// directions.
    /// </summary>
    public static GameObject SunkenLift() =>
        new("Sunken lift")
        {
            new Animator { Controller = LiftMovements, Culling = AnimatorCulling.Pose },
            new MeshRenderer { Model = CisternWorks.LiftFrame },
            new GameObject("Cab", at: CisternWorks.LiftCabPlace)
            {
                new MeshRenderer { Model = CisternWorks.LiftCab },
                Piece("Left", CisternWorks.LiftDoor, default),
                Piece("Right", CisternWorks.LiftDoor, default),
            },
        };

    /// <summary>The plug, which stands on the water of its basin.</summary>
    public static GameObject PlugInBasin() =>
        new("Plug")
        {
            new Animator { Controller = PlugMovements, Culling = AnimatorCulling.Pose },
            new GameObject("Rim", at: new(0, CisternWaters.Depth, 0))
            {
                new MeshRenderer { Model = CisternWorks.PlugRim },
            },
            Piece("Plug", CisternWorks.Plug, new(0, -.5f, 0)),
            Piece("Chain", CisternWorks.PlugChain, new(0, 7.3f, 0)),
            new GameObject("Whirl", at: new(0, .05f, 0), size: new(.01f))
            {
                new MeshRenderer { Model = CisternWorks.Whirl, CastsShadow = false },
            },
        };

    /// <summary>
    /// A piece holds nothing but its mesh. Its name has to be the last part of its path in the
    /// clips, and its place and turn apply as long as no clip moves them.
    /// </summary>
    private static GameObject Piece(string name, Model model, Vector3 at, Vector3 turn = default) =>
        new(name, at, turn) { new MeshRenderer { Model = model } };
}

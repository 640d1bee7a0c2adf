using Oskel;
using Torvik.Content.Halls;
using Torvik.Content.Machines;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Machines;
using Torvik.Places;

namespace Torvik.Content.Floors;

/// <summary>
/// The great scales across the chasm: the pan that is down is the bridge. Levers on both banks tip them, and bring down
/// what lies in the other pan.
/// </summary>
internal static class ScalesBridge
{
    private const float Pan = 8.8f;
    private const float Bank = 8.4f;
    private const float MoveTime = 1.7f;

    private static readonly Color Brass = Color.Hex(0xFFD060);

    /// <summary>Comes before the rocks, which leave room for the levers.</summary>
    public static void Build(CaveBuilder cave)
    {
        var scales = CountingHouseMachines.GreatScales();
        var (south, north) = (HallLever.Make(positions: 2, Brass), HallLever.Make(positions: 2, Brass));
        var prize = cave.HiddenGems("counting_house_pan", gems: 15, new(-Pan, 0));
        scales.Name = "counting_house_scales";
        scales.Add(GameSounds.Rumble.ToObject(out var groan, reach: 40));
        scales.Add(GameSounds.Lever.ToObject(out var click));
        var tips = new AnimatorSwitch
        {
            Animator = scales.Need<Animator>(),
            IsOnBool = CountingHouseMachines.LeftPanIsDown,
            Triggers = [south.Trigger, north.Trigger],
            Levers = [south.Lever, north.Lever],
            WhileOff = Barrier(-Pan),
            WhileOn = Barrier(Pan),
            MoveTime = MoveTime,
            OnSwitched = { click.PlaySound, groan.PlaySound },
            OnSwitchedOn = { prize.Reveal },
        };
        scales.Add(tips);
        cave.Stand(scales, 0, 0);
        cave.Root.Add(tips.WhileOff);
        cave.Root.Add(tips.WhileOn);
        foreach (var (lever, z) in ((HallLever, float)[])[(south, -Bank), (north, Bank)])
        {
            lever.Machine.Transform.LocalPosition = new(0, 0, z);
            cave.Root.Add(lever.Machine);
            cave.Keep(0, z, 2.4f);
        }
    }

    /// <summary>Keeps people off a pan that hangs out of reach.</summary>
    private static GameObject Barrier(float x)
    {
        var size = new Vector3(7.4f, 5, 11);
        return new("Barrier", at: new(x, 0, 0), layer: WorldLayers.Walls)
        {
            new BoxCollider { Centre = new(0, 2, 0), Size = size },
            new NavObstacle { Size = size },
        };
    }
}

using Torvik.Content.Models;

namespace Torvik.Content.PlaceKit;

/// <summary>
/// The ground of one cave: uneven floor where the plan is open, and the mass of rock round it, which sinks into the
/// dark.
/// </summary>
public sealed class CaveGround
{
    private const float Cell = 2.1f;
    private const float Margin = 24;

    private readonly FloorPlan _plan;
    private readonly CaveStone _stone;

    public CaveGround(string name, FloorPlan plan, CaveStone stone)
    {
        _plan = plan;
        _stone = stone;
        var margin = new Vector2(Margin);
        Tiles = Ground.Lay(name, plan.Min - margin, plan.Max + margin, Cell, At, Pull);
    }

    public IReadOnlyList<Model> Tiles { get; }

    /// <summary>
    /// The highest that a wall may stand here without hiding somebody behind it. Walls are low towards the camera and
    /// rise to the sides like the rim of a bowl. Only in the north are they as high as the cave.
    /// </summary>
    public static float SkylineAt(FloorPlan plan, Vector2 place)
    {
        const float Diagonal = .7071f;

        var aside = MathF.Min(
            RiseTo(plan, place, new(Diagonal, Diagonal)),
            RiseTo(plan, place, new(-Diagonal, Diagonal))
        );
        return MathF.Min(aside, RiseTo(plan, place, Vector2.UnitY));
    }

    /// <summary>How high a wall may rise: the farther the next open ground lies that way, the higher.</summary>
    private static float RiseTo(FloorPlan plan, Vector2 place, Vector2 way)
    {
        const float Rise = .6f;
        const float Nearest = .65f;
        const float Highest = 11;
        const float ShortestStep = .7f;
        const float LongestStep = 10;

        var away = ShortestStep;
        while (away * Rise < Highest)
        {
            var room = plan.RoomAt(place + way * away);
            if (room > Nearest)
                return away * Rise;
            // No ground opens before that distance.
            away += Math.Clamp(-room - plan.Wobble, ShortestStep, LongestStep);
        }
        return Highest;
    }

    /// <summary>Moves points near a brink onto it: the ground ends where feet are stopped.</summary>
    private Vector2 Pull(Vector2 place) => MathF.Abs(_plan.PitAt(place)) > Cell * .6f ? place : _plan.ToBrink(place);

    private (float Height, Color Color) At(Vector2 place)
    {
        // Beside a chasm stand no rocks that would hide a slope: there the ground stays level farther into the wall.
        const float Ledge = 2.5f;

        var pit = _plan.PitAt(place);
        if (pit > .1f)
            return (-MathF.Min(9, (pit + .6f) * 6), _stone.Rock.Times(MathF.Max(.12f, .6f - pit * .3f)));

        var room = _plan.RoomAt(place);
        return room > (pit > -Cell ? -Ledge : -.5f) ? FloorAt(place, room) : RockAt(place, -room);
    }

    private (float Height, Color Color) FloorAt(Vector2 place, float room)
    {
        // Feet have worn the middle of the ways lighter; whole triangles keep one of four tones.
        var tone = Noise.At(new(place.X * .13f, 3, place.Y * .13f)) + MathF.Min(room, 5) * .07f - .18f;
        var color = tone switch
        {
            < -.28f => _stone.Floor.Mix(_stone.Rock, .5f).Times(.86f),
            < .05f => _stone.Floor.Times(.92f),
            < .34f => _stone.Floor.Times(1.04f),
            _ => _stone.Floor.Mix(_stone.Lamps, .13f).Times(1.12f),
        };
        return (_plan.HeightAt(place), color);
    }

    private (float Height, Color Color) RockAt(Vector2 place, float depth)
    {
        const float Dark = 13;

        var light = 1 - MathF.Min(1, depth / Dark) * .75f;
        return (RockTopAt(_plan, place, depth), _stone.Rock.Times(light * .8f));
    }

    /// <summary>The top of the mass of rock round the plan.</summary>
    /// <param name="depth">World units from the open ground.</param>
    public static float RockTopAt(FloorPlan plan, Vector2 place, float depth)
    {
        var uneven = Noise.At(new(place.X * .3f, 11, place.Y * .3f));
        var height = MathF.Min(SkylineAt(plan, place) * .7f, MathF.Min(depth * .9f, 5) + uneven);
        return plan.HeightAt(place) + MathF.Max(0, height);
    }
}

using Torvik.Caves;
using Torvik.Content.Models;

namespace Torvik.Content.Halls;

/// <summary>The way up the mountain that ivy has grown: a flight to each hall but the first.</summary>
public static class IvyStairs
{
    private const int Steps = 9;

    /// <summary>From one ledge of the mountain to the next, in world units.</summary>
    private static readonly Vector3 NextFlight = new(0, 4.15f, 6);

    /// <summary>From one step to the next.</summary>
    private static readonly Vector3 Rise = new(0, .46f, .52f);

    private static readonly Vector3 Foot = new(0, .1f, -2.6f);

    public static GameObject Flights(int halls)
    {
        var flights = new GameObject("Ivy stairs");
        for (var hall = 1; hall < halls; hall++)
            flights.Add(Flight(hall, Foot + NextFlight * (hall - 1)));
        return flights;
    }

    private static GameObject Flight(int hall, Vector3 foot)
    {
        var flight = new GameObject("Flight", at: foot) { new GrowingStairs { Hall = hall } };
        for (var i = 0; i < Steps; i++)
        {
            var aside = new Vector3(MathF.Sin(i * .55f) * .35f, 0, 0);
            flight.Add(
                new GameObject("Step", at: Rise * i + aside, turn: new(0, 180 + MathF.Sin(i * 1.7f) * 7, 0))
                {
                    new MeshRenderer { Model = MountArrears.IvyStep },
                }
            );
        }
        return flight;
    }
}

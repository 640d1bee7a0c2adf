using Torvik.Caves;
using Torvik.Content.Floors;
using Torvik.Content.Models;

namespace Torvik.Content.Halls;

/// <summary>The way up the mountain that ivy has grown: a flight to each hall but the first.</summary>
public static class IvyStairs
{
    private const int Steps = 9;

    /// <summary>The way from one ledge of the mountain to the next, in world units.</summary>
    private static readonly Vector3 NextFlight = new(0, 4.15f, 6);

    /// <summary>The way from one step to the next, in world units.</summary>
    private static readonly Vector3 Rise = new(0, .46f, .52f);

    private static readonly Vector3 Foot = new(0, .1f, -2.6f);

    public static GameObject Flights(int halls)
    {
        var flights = new GameObject("Ivy stairs");
        for (var hall = 1; hall < halls; hall++)
            flights.Add(Flight(hall, Foot + NextFlight * (hall - 1)));
        if (halls > 1)
            flights.Transform.Children[0].GameObject.Add(Rope());
        return flights;
    }

    /// <summary>
    /// A rope across the stairs. The Office would rather have the lever pulled: nobody runs up to find that there is no
    /// way on.
    /// </summary>
    private static GameObject Rope() =>
        new("Rope", at: new(0, -Foot.Y, -.9f), turn: new(0, 180, 0))
        {
            new MeshRenderer { Model = RepossessionYard.QueueRope },
            new BoxCollider { Centre = new(0, 1.5f, 0), Size = new(4, 3, .6f) },
        };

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

using Oskel;
using Torvik.Content.PlaceKit;
using Torvik.Content.Town;
using Torvik.Machines;
using Torvik.StandingStill;

namespace Torvik.Content.Machines;

/// <summary>A stop of something that carries people, on the plan of its cave.</summary>
/// <param name="Platform">The place of the platform at that stop.</param>
/// <param name="Ring">The place where the player stands to go on board.</param>
/// <param name="Landing">The place where the player gets off.</param>
public readonly record struct RideStop(Vector3 Platform, Vector2 Ring, Vector2 Landing);

/// <summary>Lifts, rafts and floes: they take along players who stand still in the ring beside them.</summary>
public static class Rides
{
    public const float RingRadius = 1.5f;

    private const float Room = 2;

    /// <param name="name">Unique in its cave.</param>
    /// <param name="platform">The platform, which is put at the first stop. The player stands at its origin.</param>
    /// <param name="departure">The sound of the departure, heard from the platform.</param>
    /// <param name="fare">The price for calling it, paid once and for all. Null if it is free.</param>
    public static Elevator Ride(
        this CaveBuilder cave,
        string name,
        GameObject platform,
        OskelSoundAsset departure,
        float seconds,
        IntRemoteValue? fare,
        params RideStop[] stops
    )
    {
        var points = new List<ElevatorPoint>();
        var ride = new GameObject(name) { platform, new Passenger() };
        platform.Add(departure.ToObject(out var start, volume: .5f, reach: 30));
        platform.Transform.LocalPosition = stops[0].Platform;
        foreach (var (place, ring, landing) in stops)
        {
            var trigger = new UiTrigger { RestsDuring = Unrest.Prize };
            var travelPoint = new GameObject("Place", at: place);
            var ground = new GameObject("Landing", at: cave.OnGround(landing));
            var point = new ElevatorPoint
            {
                TravelPoint = travelPoint.Transform,
                Landing = ground.Transform,
                Trigger = trigger,
            };
            points.Add(point);
            ride.Add(
                new GameObject("Stop")
                {
                    travelPoint,
                    ground,
                    StandingPlaces.Make(cave.OnGround(ring), RingRadius, trigger),
                    point,
                }
            );
            cave.Keep(ring.X, ring.Y, Room);
            cave.Keep(landing.X, landing.Y, Room);
        }
        var elevator = new Elevator
        {
            Platform = platform.Transform,
            // Back by the same stops: a lift passes no storey.
            TravelPoints = [.. points, .. points.Skip(1).SkipLast(1).Reverse()],
            TravelTime = seconds,
            SummonCost = fare,
            OneTimePayment = true,
            SummonFilm = Advertisements.SummonElevator,
            PaymentState = ScreenStates.Elevator,
            OnDeparture = { start.PlaySound },
        };
        ride.Add(elevator);
        cave.Root.Add(ride);
        return elevator;
    }

    public static Vector3 OnGround(this PlaceBuilder place, Vector2 at) => new(at.X, place.HeightAt(at.X, at.Y), at.Y);
}

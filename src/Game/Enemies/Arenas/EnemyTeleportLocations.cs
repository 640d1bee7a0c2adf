namespace Torvik.Enemies.Arenas;

/// <summary>The places of an arena to which its enemies can leap or vanish: the objects right below it.</summary>
public sealed class EnemyTeleportLocations : Component
{
    /// <returns>Null if there is no place at all.</returns>
    public Transform? ReturnFurthestLocation(Vector3 target) =>
        Transform.Children.MaxBy(place => Vector3.DistanceSquared(place.Position, target));

    /// <summary>Chooses a random place, but never the nearest.</summary>
    /// <returns>Null if there are fewer than two.</returns>
    public Transform? ReturnRandomNotCloseLocation(Vector3 target)
    {
        var places = Transform.Children;
        if (places.Count < 2)
            return null;

        var nearest = places.MinBy(place => Vector3.DistanceSquared(place.Position, target));
        var choice = places[Dice.Range(0, places.Count - 1)];
        return choice == nearest ? places[^1] : choice;
    }
}

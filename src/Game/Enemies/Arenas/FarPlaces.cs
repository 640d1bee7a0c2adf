using Torvik.Places;

namespace Torvik.Enemies.Arenas;

/// <summary>
/// Finds ground far away from somebody: to flee there, or to put something where it takes a while to reach.
/// </summary>
public static class FarPlaces
{
    private const int Ways = 8;
    private const float ChestHeight = 1.2f;

    private static readonly uint Walls = Layers.Mask(WorldLayers.Walls);

    /// <param name="agent">The agent that has to be able to walk there.</param>
    /// <param name="reach">World units; walls end it earlier.</param>
    /// <param name="offWall">The distance that the place keeps from the obstacle that ended the way.</param>
    /// <returns>False if no such place was found.</returns>
    public static bool TryFindFurthest(NavAgent agent, Vector3 from, float reach, float offWall, out Vector3 place)
    {
        var path = new NavPath();
        foreach (var far in FindAll(from, reach, offWall))
        {
            place = far;
            if (Vectors.FlatDistance(far, from) > offWall && agent.CalculatePath(far, path))
                return true;
        }
        place = from;
        return false;
    }

    /// <summary>
    /// Finds one place in each of eight directions, the furthest first, no matter who can walk there.
    /// </summary>
    /// <inheritdoc cref="TryFindFurthest"/>
    public static IReadOnlyList<Vector3> FindAll(Vector3 from, float reach, float offWall)
    {
        var places = new List<Vector3>(Ways);
        for (var i = 0; i < Ways; i++)
        {
            var way = Vector3.Transform(Vector3.UnitZ, Angles.About(Vector3.UnitY, i * 360f / Ways));
            var wall = Game.Current.Physics.Ray(from + new Vector3(0, ChestHeight, 0), way, reach, Walls);
            Game.Current.Navigation.Walk(from, from + way * (wall?.Distance ?? reach), out var end);
            places.Add(end.MoveTowards(from, offWall));
        }
        return [.. places.OrderByDescending(end => Vectors.FlatDistance(end, from))];
    }
}

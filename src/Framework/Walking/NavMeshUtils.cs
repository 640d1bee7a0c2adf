namespace Velmora;

public static class NavMeshUtils
{
    /// <summary>How far the walkable ground may be from a random point.</summary>
    private const float Near = 1;

    /// <summary>A random place on the walkable ground of a surface.</summary>
    /// <param name="maxAttempts">Places that are tried.</param>
    /// <returns>The middle of the surface's box when none of them was good.</returns>
    public static Vector3 GetRandomNavMeshPoint(NavSurface surface, int maxAttempts)
    {
        var (middle, half) = (surface.Transform.Position + surface.Centre, surface.Size / 2);
        var attempts = Math.Max(1, maxAttempts);
        for (var i = 0; i < attempts; i++)
        {
            var place = Dice.Range(middle - half, middle + half) with { Y = middle.Y };
            if (Game.Current.Navigation.Sample(place, Near, out var nearest))
                return nearest;
        }
        return middle;
    }
}

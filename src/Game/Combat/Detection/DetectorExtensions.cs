namespace Torvik.Combat;

/// <summary>Finds targets round a place, for spells and explosions.</summary>
public static class DetectorExtensions
{
    private static readonly PerGame<Lists> Reused = new(static () => new Lists());

    /// <param name="position">The middle of the circle.</param>
    /// <param name="radius">The radius in world units.</param>
    /// <param name="filters">The filters that targets have to pass.</param>
    /// <param name="mask">One bit for each layer on which it looks.</param>
    /// <param name="results">The list to which the targets are added, the nearest first; height doesn't count.</param>
    public static void Detect(
        Vector3 position,
        float radius,
        IReadOnlyList<IGameObjectFilter> filters,
        uint mask,
        List<IDetectable> results
    )
    {
        var (colliders, found) = (Reused.Value.Colliders, Reused.Value.Found);
        Game.Current.Physics.Overlap(position, radius, colliders, mask);
        foreach (var collider in colliders)
        {
            if (collider.GameObject.Get<IDetectable>() is not { } target || !filters.ArePassing(collider.GameObject))
                continue;
            var distance = Vectors.FlatDistance(position, target.GameObject.Transform.Position);
            var place = found.Count;
            while (place > 0 && found[place - 1].Distance > distance)
                place--;
            found.Insert(place, (target, distance));
        }
        foreach (var (target, _) in found)
            results.Add(target);
        // Objects that stay in these lists would keep a whole cave in memory.
        colliders.Clear();
        found.Clear();
    }

    private sealed class Lists
    {
        public readonly List<Collider> Colliders = [];
        public readonly List<(IDetectable Target, float Distance)> Found = [];
    }
}

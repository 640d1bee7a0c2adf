namespace Engine;

/// <summary>
/// A way over walkable ground. Keep one and let it be filled again, so that searching makes no garbage.
/// </summary>
public sealed class NavPath
{
    internal readonly List<Vector3> Points = [];

    /// <summary>The corners at which a link begins; the link ends at the next one.</summary>
    internal readonly List<int> LinkStarts = [];

    /// <summary>The areas that it crosses. A short cut through others might cost more.</summary>
    internal uint Areas;

    /// <summary>
    /// True if the path ends at the obstacles that bar the way to the goal, and not behind a wall that is nearer to it.
    /// </summary>
    public bool EndsAtObstacles { get; init; }

    public NavPathStatus Status { get; internal set; } = NavPathStatus.Invalid;

    /// <summary>The corners from the start to the end, both included.</summary>
    public IReadOnlyList<Vector3> Corners => Points;

    public float Length
    {
        get
        {
            float length = 0;
            for (int i = 1; i < Points.Count; i++)
                length += Vector3.Distance(Points[i - 1], Points[i]);
            return length;
        }
    }

    public void Clear()
    {
        Points.Clear();
        LinkStarts.Clear();
        Status = NavPathStatus.Invalid;
    }
}

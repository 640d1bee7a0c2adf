namespace Torvik.Guidance;

/// <summary>A place where something waits for the player: a buyer, a door, the next rocks.</summary>
public sealed class Goal : Component
{
    private static readonly PerGame<List<Goal>> Known = new(() => []);

    /// <summary>Of several that are due, the lowest comes first, and of equals the nearest.</summary>
    public int Order { get; set; }

    public required Func<bool> IsDue { get; set; }

    /// <summary>For a goal that moves: where it is now, given the place of its object.</summary>
    public Func<Vector3, Vector3>? FindPlace { get; set; }

    public Vector3 Place => FindPlace?.Invoke(Transform.Position) ?? Transform.Position;

    /// <param name="reach">Whatever is farther lies in another place of the world.</param>
    /// <param name="present">Where the way leads already: an equal goal that gets nearer on it turns nobody round.</param>
    /// <returns>Null when nothing is waiting.</returns>
    public static Goal? Next(Vector3 from, float reach, Goal? present = null)
    {
        Goal? next = null;
        var least = 0f;
        foreach (var goal in Known.Value)
        {
            var distance = Vector3.Distance(goal.Transform.Position, from);
            var effort = ReferenceEquals(goal, present) ? 0 : distance;
            if (next is { } best && (best.Order, least).CompareTo((goal.Order, effort)) <= 0)
                continue;
            if (distance < reach && goal.IsDue())
                (next, least) = (goal, effort);
        }
        return next;
    }

    protected override void OnEnable() => Known.Value.Add(this);

    protected override void OnDisable() => Known.Value.Remove(this);
}

using Torvik.Caves;
using Torvik.Places;

namespace Torvik.Guidance;

/// <summary>A place where something waits for the player: a buyer, a door, the next rocks.</summary>
public sealed class Goal : Component
{
    /// <summary>The order of the way out: after all others, also after those that are postponed.</summary>
    public const int Last = 10_000;

    /// <summary>
    /// Added to the order of postponed goals: they come after all rocks and fights on the way through a floor.
    /// </summary>
    private const int Postponement = 800;

    /// <summary>
    /// The order of a goal that the player has begun: after prizes and errands, but before everything that he could
    /// begin instead.
    /// </summary>
    private const int Begun = 9;

    /// <summary>A distance that is longer than any in a cave.</summary>
    private const float Barred = 10_000;

    private static readonly PerGame<List<Goal>> Known = new(() => []);

    private bool _isInCave;

    /// <summary>
    /// The order: of several goals that are due, the one with the lowest comes first. Of equals, the nearest does.
    /// </summary>
    public int Order { get; set; }

    public required Func<bool> IsDue { get; set; }

    /// <summary>Whether the goal is only worth a walk when nothing else is due.</summary>
    public Func<bool>? CanWait { get; set; }

    /// <summary>
    /// Whether the player is busy with it. He isn't called away from that to something of the same kind.
    /// </summary>
    public Func<bool>? IsBegun { get; set; }

    /// <summary>
    /// Whether there is no good way there yet: then it is the last of its equals, however near it is.
    /// </summary>
    public Func<bool>? IsBarred { get; set; }

    /// <summary>Finds the present place of a goal that moves, from the place of its object.</summary>
    public Func<Vector3, Vector3>? FindPlace { get; set; }

    /// <summary>True if there is more to do in the loaded cave than to leave it.</summary>
    public static bool IsAnyDueInCave =>
        Known.Value.Exists(static goal => goal is { _isInCave: true, Order: < Last } && goal.IsDue());

    /// <summary>Whether a goal of that order is due in the loaded cave.</summary>
    public static bool IsDueInCave(int order) =>
        Known.Value.Exists(goal => goal._isInCave && goal.Order == order && goal.IsDue());

    public Vector3 Place => FindPlace?.Invoke(Transform.Position) ?? Transform.Position;

    /// <param name="reach">See <see cref="IsWithin"/>.</param>
    /// <param name="present">
    /// The goal to which the way already leads. If an equal one gets nearer on that way, the player isn't turned round.
    /// </param>
    /// <param name="isPostponed">Whether a goal waits until nothing else is due.</param>
    /// <returns>Null if no goal is due.</returns>
    public static Goal? Next(Vector3 from, float reach, Goal? present = null, Func<Goal, bool>? isPostponed = null)
    {
        Goal? next = null;
        var first = (Order: 0, Effort: 0f);
        foreach (var goal in Known.Value)
        {
            var distance = Vector3.Distance(goal.Transform.Position, from);
            var effort = ReferenceEquals(goal, present) ? 0 : distance;
            var order = goal.IsBegun?.Invoke() == true ? Math.Min(goal.Order, Begun) : goal.Order;
            if (
                !goal.IsWithin(distance, reach)
                || next is not null && first.CompareTo((order, effort)) <= 0
                || !goal.IsDue()
            )
                continue;
            if (goal.CanWait?.Invoke() == true || isPostponed?.Invoke(goal) == true)
                order += Postponement;
            if (goal.IsBarred is { } isBarred && goal.HasEquals() && isBarred())
                effort += Barred;
            if (next is null || first.CompareTo((order, effort)) > 0)
                (next, first) = (goal, (order, effort));
        }
        return next;
    }

    /// <summary>
    /// Whether it is in the same place of the world as the player. A goal that is farther away than the reach isn't.
    /// But a cave is one place, however wide it is.
    /// </summary>
    public bool IsWithin(float distance, float reach) => distance < reach || _isInCave && CaveTrigger.IsPlayerInCave;

    protected override void OnEnable()
    {
        _isInCave = GetInParents<CaveModel>().Exists();
        Known.Value.Add(this);
    }

    protected override void OnDisable() => Known.Value.Remove(this);

    /// <summary>
    /// Whether another goal of the same order is due. Only then is it worth a search whether a way leads here: through
    /// a large cave that takes a third of a frame.
    /// </summary>
    private bool HasEquals() =>
        Known.Value.Exists(other =>
            other != this && other.Order == Order && other._isInCave == _isInCave && other.IsDue()
        );
}

namespace Torvik.Combat;

/// <summary>Who is with whom.</summary>
public static class Sides
{
    /// <summary>
    /// Two who are on the same side do nothing to each other. Whoever belongs to no <see cref="ITeamMember"/> is nobody's friend,
    /// and nobody is his own.
    /// </summary>
    public static bool AreFriends(GameObject? one, GameObject other) =>
        one != other
        && other.Get<ITeamMember>() is { } its
        && one.OrNull()?.GetInParents<ITeamMember>(inactive: true) is { } own
        && own != its
        && own.Team == its.Team;
}

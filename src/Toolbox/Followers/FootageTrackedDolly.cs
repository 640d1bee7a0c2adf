namespace Torvik.Followers;

/// <summary>
/// Goes along with the subject of a film, so that a camera on it stays beside one subject or between two.
/// </summary>
public sealed class FootageTrackedDolly : Follower
{
    /// <summary>The subject; null to stay.</summary>
    public Transform? FollowTransform { get; set; }

    public Transform? LookAtTransform { get; set; }

    /// <summary>Whether it keeps to the middle between both subjects.</summary>
    public bool IsRootAtCenter { get; set; }

    public override void Main()
    {
        if (!FollowTransform.Exists())
            return;

        Transform.Position =
            IsRootAtCenter && LookAtTransform.Exists()
                ? (FollowTransform.Position + LookAtTransform.Position) / 2
                : FollowTransform.Position;
    }
}

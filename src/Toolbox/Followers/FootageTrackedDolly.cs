namespace Torvik.Followers;

/// <summary>Goes with whatever is filmed: a camera on it stays beside its subject, or between two of them.</summary>
public sealed class FootageTrackedDolly : Follower
{
    /// <summary>Null to stay.</summary>
    public Transform? FollowTransform { get; set; }

    public Transform? LookAtTransform { get; set; }

    /// <summary>It keeps to the middle between both.</summary>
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

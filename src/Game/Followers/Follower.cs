namespace Torvik.Followers;

/// <summary>Does its work at one moment of each frame, or whenever other code calls it.</summary>
public abstract class Follower : Component
{
    public Updates WhereToUpdate { get; set; }

    public abstract void Main();

    protected override void OnFrame() => FollowAt(Updates.Update);

    protected override void OnPhysicsStep() => FollowAt(Updates.FixedUpdate);

    protected override void OnLateFrame() => FollowAt(Updates.LateUpdate);

    private void FollowAt(Updates moment)
    {
        if (WhereToUpdate == moment)
            Main();
    }
}

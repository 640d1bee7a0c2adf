namespace Torvik.Hero.Presence;

/// <summary>Lets the camera beside it follow the player, whenever there is one.</summary>
public sealed class VirtualCameraBindPlayer : Component
{
    /// <summary>Turns the camera to the player, too; cameras with a fixed angle don't want it.</summary>
    public bool LooksAt { get; set; }

    protected override void OnCreate()
    {
        PlayerFacade.Initialized += Bind;
        if (PlayerFacade.InstanceExists)
            Bind();
    }

    protected override void OnDestroy() => PlayerFacade.Initialized -= Bind;

    private void Bind()
    {
        var player = PlayerFacade.Instance!.Transform;
        foreach (var camera in GetAll<VirtualCamera>())
        {
            camera.Follow = player;
            camera.LookAt = LooksAt ? player : null;
            camera.Settle();
        }
    }
}

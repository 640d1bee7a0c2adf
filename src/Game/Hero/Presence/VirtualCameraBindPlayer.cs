namespace Torvik.Hero.Presence;

/// <summary>Lets the camera beside it follow the player, as soon as there is one.</summary>
public sealed class VirtualCameraBindPlayer : Component
{
    /// <summary>True if the camera also turns to the player; cameras with a fixed angle don't need that.</summary>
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

namespace Torvik.Hero.Presence;

/// <summary>Holds the camera that follows the player.</summary>
public sealed class PlayerCameraHolder : MonoSingleton<PlayerCameraHolder>
{
    public required VirtualCamera PlayerCamera { get; set; }

    /// <summary>The camera's angle of view before anything has changed it.</summary>
    [Runtime]
    public float DefaultFov { get; private set; }

    /// <summary>Degrees by which a great moment narrows the view, in addition to what a place does to it.</summary>
    [Runtime]
    public float Narrowed
    {
        get;
        set
        {
            PlayerCamera.Fov += field - value;
            field = value;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        DefaultFov = PlayerCamera.Fov;
    }
}

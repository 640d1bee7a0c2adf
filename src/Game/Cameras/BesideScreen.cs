using Torvik.Hero;
using Torvik.Hero.Presence;

namespace Torvik.Cameras;

/// <summary>Shows the player beside an open screen, turned to whoever looks. It stands on the object of its camera.</summary>
public sealed class BesideScreen : Component
{
    /// <summary>Where in the picture the player stands.</summary>
    private const float Aside = .17f;

    /// <summary>In high windows the screen leaves room over itself.</summary>
    private static readonly Vector2 Above = new(.5f, .72f);

    /// <summary>Degrees that the player turns from the middle of the picture to the camera.</summary>
    private const float Glance = 20;

    private VirtualCamera _eye = null!;

    public void Look()
    {
        GameObject.Active = true;
        _eye.Follow = FollowPlayerGameObject.Instance?.Transform;
        var turn = new Vector3(0, 180 + (Canvases.Current.IsFromRight ? Glance : -Glance), 0);
        PlayerFacade.Instance?.SetTargetRotation(Angles.ToRotation(turn));
    }

    public void LookAway() => GameObject.Active = false;

    protected override void OnCreate() => _eye = Need<VirtualCamera>();

    protected override void OnEnable()
    {
        // The world may wait for the player meanwhile.
        Tell(isShown: true);
        MakeRoom();
    }

    protected override void OnDisable() => Tell(isShown: false);

    // The window may change its shape meanwhile.
    protected override void OnFrame() => MakeRoom();

    private static void Tell(bool isShown)
    {
        CameraRig.Main?.Unscaled = isShown;
        PlayerFacade.Instance?.Get<StandingModel>()?.IsLookedAt = isShown;
    }

    private void MakeRoom()
    {
        if (_eye.Body is Framing framing)
            framing.Screen =
                Display.Current.IsUpright ? Above
                : Canvases.Current.IsFromRight ? new(1 - Aside, .5f)
                : new(Aside, .5f);
    }
}

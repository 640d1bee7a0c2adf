using Torvik.Hero;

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

    public void Look()
    {
        var isFromRight = Canvases.Current.IsFromRight;
        var eye = Need<VirtualCamera>();
        if (eye.Body is Framing framing)
            framing.Screen = Display.Current.IsUpright ? Above : new(isFromRight ? 1 - Aside : Aside, .5f);
        eye.Follow = FollowPlayerGameObject.Instance?.Transform;
        GameObject.Active = true;
        var turn = new Vector3(0, 180 + (isFromRight ? Glance : -Glance), 0);
        PlayerFacade.Instance?.SetTargetRotation(Angles.ToRotation(turn));
    }

    public void LookAway() => GameObject.Active = false;
}

using Torvik.Hero;
using Torvik.Hero.Presence;

namespace Torvik.Cameras;

/// <summary>
/// Shows the player beside an open screen, turned towards the camera. It is on the object of its camera.
/// </summary>
public sealed class BesideScreen : Component
{
    /// <summary>How far from the middle of the picture the player is.</summary>
    private const float Aside = .17f;

    /// <summary>The part of the picture's height that the player fills, with a tall hat.</summary>
    private const float Size = .47f;

    /// <summary>Degrees by which the player is turned from the middle of the picture towards the camera.</summary>
    private const float Glance = 20;

    private VirtualCamera _eye = null!;
    private Framing _framing = null!;
    private float _distance;

    public required Canvas Canvas { get; init; }

    /// <summary>
    /// The height that the screen needs in high windows, from below, in units of the canvas. The player is above it.
    /// </summary>
    public required float Covered { get; init; }

    public void Look()
    {
        GameObject.Active = true;
        _eye.Follow = FollowPlayerGameObject.Instance?.Transform;
        var turn = new Vector3(0, 180 + (Canvases.Current.IsFromRight ? Glance : -Glance), 0);
        PlayerFacade.Instance?.SetTargetRotation(Angles.ToRotation(turn));
    }

    public void LookAway() => GameObject.Active = false;

    protected override void OnCreate()
    {
        _eye = Need<VirtualCamera>();
        _framing = (Framing)_eye.Body!;
        _distance = _framing.Distance;
    }

    protected override void OnEnable()
    {
        // The game may stand still while the screen is open.
        Tell(isShown: true);
        MakeRoom();
    }

    protected override void OnDisable() => Tell(isShown: false);

    // The window may change its shape at any time.
    protected override void OnFrame() => MakeRoom();

    private static void Tell(bool isShown)
    {
        CameraRig.Main?.Unscaled = isShown;
        PlayerFacade.Instance?.Get<StandingModel>()?.IsLookedAt = isShown;
    }

    private void MakeRoom()
    {
        if (Display.Current.IsUpright)
        {
            var room = 1 - Covered * Canvas.Scale / Display.Current.Pixels.Y;
            _framing.Screen = new(.5f, 1 - room * .6f);
            _framing.Distance = _distance * MathF.Max(1, Size / room);
        }
        else
        {
            _framing.Screen = new(Canvases.Current.IsFromRight ? 1 - Aside : Aside, .5f);
            _framing.Distance = _distance;
        }
    }
}

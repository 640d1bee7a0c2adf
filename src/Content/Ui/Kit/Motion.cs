using Torvik.Manipulators;
using Torvik.Ui;

namespace Torvik.Content;

/// <summary>How things of the interface move: quickly, a little too far, and back.</summary>
public static class Motion
{
    /// <summary>Beyond the end and back to it.</summary>
    public static readonly Curve Spring = Curve.Smooth((0, 0), (0.45f, 1.1f), (0.72f, 0.975f), (1, 1));

    /// <summary>Slows down towards the end.</summary>
    public static readonly Curve Brake = new() { { 0, 0, 2.6f, 2.6f }, { 1, 1, 0, 0 } };

    /// <summary>Gathers speed towards the end.</summary>
    public static readonly Curve Leave = new() { { 0, 0, 0, 0 }, { 1, 1, 2.6f, 2.6f } };

    private static readonly UiCurves Appear = UiCurves.Of(Spring);
    private static readonly UiCurves Disappear = UiCurves.Of(Leave);

    /// <summary>Lets an object come in from aside and go back there. Add it after the object was placed.</summary>
    /// <param name="x">Canvas units to the right.</param>
    /// <param name="y">Canvas units up.</param>
    /// <param name="delay">Seconds until it begins.</param>
    public static GameObject Slides(this GameObject node, float x, float y, float delay = 0) =>
        node.With<UiAnimScalable>(anim =>
        {
            anim.Channels = UiChannels.Pos | UiChannels.Alpha;
            anim.Shown = new UiPose { Pos = node.Rect.Position };
            anim.Hidden = new UiPose { Pos = node.Rect.Position + new Vector2(x, y), Alpha = 0 };
            anim.Set(delay, 0.45f, 0.25f);
        });

    /// <summary>
    /// Lets an object step aside in these modes of the screen, and go back in all others. Add it after the object was
    /// placed.
    /// </summary>
    /// <param name="x">Canvas units to the right.</param>
    public static GameObject StepsAside(this GameObject node, float x, params UiAnimState[] states) =>
        node.With<UiAnimScalable>(anim =>
            {
                anim.Channels = UiChannels.Pos;
                anim.Hidden = new UiPose { Pos = node.Rect.Position };
                anim.Shown = new UiPose { Pos = node.Rect.Position + new Vector2(x, 0) };
                anim.StartAction = UiAnimScalable.StartState.Hidden;
                anim.Set(delay: 0, 0.45f, 0.25f);
            })
            .With<UiAnimStateToggler>(toggler => toggler.ShowStates = states);

    /// <summary>Lets an object grow to its size, and shrink when it goes.</summary>
    public static GameObject Pops(this GameObject node, float delay = 0, float from = 0.6f) =>
        node.Center()
            .With<UiAnimScalable>(anim =>
            {
                anim.Channels = UiChannels.Scale | UiChannels.Alpha;
                anim.Hidden = new UiPose { Scale = new Vector3(from), Alpha = 0 };
                anim.Set(delay, 0.4f, 0.2f);
            });

    /// <summary>Lets an object fade in and out, without any other movement.</summary>
    public static GameObject Fades(this GameObject node, float seconds = 0.4f) =>
        node.With<UiAnimScalable>(anim =>
        {
            anim.Channels = UiChannels.Alpha;
            anim.ToggleActivation = true;
            anim.Set(0, seconds, seconds);
        });

    /// <summary>A window that fades when it goes; nothing in it can be pressed from then on.</summary>
    public static GameObject FadesAway(this GameObject window) =>
        window
            .Fades(0.25f)
            .Tune<UiAnimScalable>(static anim => (anim.ToggleRaycast, anim.ToggleInteractable) = (true, true));

    /// <summary>Turns an object without end, also while the game stands still.</summary>
    /// <param name="speed">Degrees a second, against the clock.</param>
    public static GameObject Turns(this GameObject node, float speed = 20) =>
        node.With<Rotator>(rotator => (rotator.RotationSpeed, rotator.UnscaledTime) = (new(0, 0, speed), true));

    /// <summary>Lets an object play its appearance each time its screen opens.</summary>
    public static GameObject WithItsScreen(this GameObject node) =>
        node.Tune<UiAnimScalable>(anim => anim.OnEnableShow = true);

    /// <summary>
    /// Shows an object in these modes of the screen only. It is inactive in all others, so that it costs nothing then.
    /// </summary>
    public static GameObject In(this GameObject node, params UiAnimState[] states) =>
        node.Tune<UiAnimScalable>(anim =>
            {
                anim.StartAction = UiAnimScalable.StartState.Hidden;
                anim.ToggleRaycast = true;
                anim.ToggleActivation = true;
            })
            .With<UiAnimStateToggler>(toggler => toggler.ShowStates = states);

    /// <summary>
    /// For objects with words that pass over the play. On the map and beside the equipment, time stands still and they
    /// would stay. So they are hidden there and go on afterwards.
    /// </summary>
    /// <param name="others">Modes of the screen in which they would be in the way, too.</param>
    public static GameObject PassesOverPlay(this GameObject node, params UiAnimState[] others)
    {
        var news = new CanvasGroup();
        return node.With(news)
            .With(
                new UiAnimStateListener
                {
                    ShowStates = [ScreenStates.Minimap, ScreenStates.Inventory, .. others],
                    OnStateEntered = { () => news.Alpha = 0 },
                    OnStateExited = { () => news.Alpha = 1 },
                }
            );
    }

    private static void Set(this UiAnimScalable anim, float delay, float show, float hide)
    {
        anim.ShowCurves = Appear;
        anim.HideCurves = Disappear;
        anim.ShowDelay = delay;
        anim.DelaysInRealTime = true;
        anim.ShowDuration = show;
        anim.HideDuration = hide;
    }
}

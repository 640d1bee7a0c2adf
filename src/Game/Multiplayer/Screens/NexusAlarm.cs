using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Points from the edge of the screen to a nexus that is hit out of sight.</summary>
[Order(WorldAnchor.Turn + 1)]
public sealed class NexusAlarm : Component
{
    private const float SecondsShown = 2;

    /// <summary>Seconds after a warning in which the player still knows what the sign means.</summary>
    private const float SecondsKnown = 12;

    private double _until;
    private double _knownUntil;

    /// <summary>Keeps the sign at the nexus, but inside the screen.</summary>
    public required WorldAnchor Anchor { get; init; }

    /// <summary>The arrow of the sign. It points to the right, and is turned round the middle of the sign.</summary>
    public required GameObject Arrow { get; init; }
    public required UiAnimScalable Anim { get; init; }

    /// <summary>Raised when the sign appears after a while without it.</summary>
    public Signal Raised { get; } = [];

    /// <summary>Warns of a blow. Call it at every blow.</summary>
    public void Warn(Transform nexus)
    {
        Anchor.Target = nexus;
        _until = Time.Now + SecondsShown;
    }

    protected override void OnLateFrame()
    {
        var isNeeded =
            Time.Now < _until
            && Anchor.Target.Exists()
            && !Anchor.IsInSight
            && NetworkMapGameFlow.Instance is not { IsOver: true };
        if (isNeeded != Anim.IsShown)
        {
            if (isNeeded)
                Appear();
            else
                Anim.Hide();
        }
        if (!isNeeded)
            return;
        _knownUntil = Time.Now + SecondsKnown;
        if (Camera.Main is not { } camera)
            return;

        var goal = camera.ToViewport(Anchor.Target!.Position + Anchor.Point);
        var here = Rect.Middle / Display.Current.Pixels;
        var way = new Vector2(goal.X - here.X, goal.Y - (1 - here.Y)) * Display.Current.Pixels * (goal.Z < 0 ? -1 : 1);
        Arrow.Transform.LocalAngles = new Vector3(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
    }

    private void Appear()
    {
        Anim.Show();
        if (Time.Now >= _knownUntil)
            Raised.Raise();
    }
}

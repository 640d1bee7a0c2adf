namespace Torvik.Hud;

/// <summary>Lets be seen through what lies on the screen over something of the world that matters more.</summary>
public abstract class ThinBefore : Component
{
    private const float Thin = .3f;
    private const float ChangeInSecond = 5;

    /// <summary>From somebody's feet to its middle.</summary>
    private static readonly Vector3 Middle = new(0, 1.1f, 0);

    /// <summary>Half of what is seen of somebody, in canvas units.</summary>
    private static readonly Vector2 Figure = new(26, 40);

    /// <summary>What lies over the world.</summary>
    public required GameObject Panel { get; init; }

    public required CanvasGroup Group { get; init; }

    /// <summary>Asked while the panel is to be seen.</summary>
    protected abstract bool IsHiding(Camera camera);

    protected bool IsBefore(Camera camera, Vector3 feet)
    {
        var seen = camera.ToScreen(feet + Middle);
        var rect = Panel.Rect;
        var fromCentre = rect.FromScreen(new(seen.X, seen.Y)) + (rect.Pivot - new Vector2(.5f)) * rect.Size;
        var room = rect.Size / 2 + Figure;
        return MathF.Abs(fromCentre.X) < room.X && MathF.Abs(fromCentre.Y) < room.Y;
    }

    protected override void OnLateFrame()
    {
        if (!Panel.IsActive)
            return;

        var wanted = Camera.Main is { } camera && IsHiding(camera) ? Thin : 1;
        if (Group.Alpha != wanted)
            Group.Alpha = Numbers.MoveTowards(Group.Alpha, wanted, ChangeInSecond * Time.Delta);
    }
}

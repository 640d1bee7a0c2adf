namespace Torvik.Hud;

/// <summary>Makes a part of the screen transparent while it lies over something more important in the world.</summary>
public abstract class ThinBefore : Component
{
    private const float Thin = .3f;
    private const float ChangeInSecond = 5;

    /// <summary>The middle of a character, from its feet.</summary>
    private static readonly Vector3 Middle = new(0, 1.1f, 0);

    /// <summary>Half the size of a character on the screen, in canvas units.</summary>
    private static readonly Vector2 Figure = new(26, 40);

    /// <summary>The panel that lies over the world.</summary>
    public required GameObject Panel { get; init; }

    public required CanvasGroup Group { get; init; }

    /// <summary>Whether the panel hides something. It is asked while the panel is shown.</summary>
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

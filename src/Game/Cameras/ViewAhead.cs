using Torvik.Ui;

namespace Torvik.Cameras;

/// <summary>A part of the ground with a view of its own, as before doors with names over them.</summary>
public sealed class ViewAhead : Component
{
    /// <summary>From the player to the middle of the picture while a screen stands beside him.</summary>
    private const float Aside = 2.5f;

    private static readonly PerGame<List<ViewAhead>> All = new(static () => []);

    /// <summary>Along x and z, about the object.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>From the object to the middle of the picture, in world units.</summary>
    public required Vector3 Way { get; init; }

    /// <summary>The part of the player's steps that the picture goes along with, to the sides and ahead.</summary>
    public Vector2 Follows { get; init; } = Vector2.One;

    /// <summary>
    /// How far to the sides of the middle a picture of 16:9 lets the player go before it comes along with each step.
    /// </summary>
    public float Reach { get; init; } = float.PositiveInfinity;

    /// <summary>Degrees down; null for the usual, as with the others.</summary>
    public float? Pitch { get; init; }
    public float? Distance { get; init; }
    public float? Fov { get; init; }

    /// <summary>They cover one side of the picture: while one is open, the player stands on the other.</summary>
    public IReadOnlyList<UiAnimState> Screens { get; init; } = [];

    /// <returns>Null on most ground.</returns>
    public static ViewAhead? Find(Vector3 place)
    {
        foreach (var area in All.Value)
        {
            var from = Vector3.Abs(place - area.Transform.Position);
            if (from.X <= area.Size.X / 2 && from.Z <= area.Size.Y / 2)
                return area;
        }

        return null;
    }

    /// <returns>The middle of the picture, seen from the player.</returns>
    public Vector3 WayFrom(Vector3 player)
    {
        var back = Transform.Position - player;
        var window = Display.Current.Pixels;
        var shape = Math.Max(1, window.X) / Math.Max(1, window.Y) * 9 / 16;
        var reach = Reach * shape;
        var aside =
            !IsCovered() ? Math.Clamp(back.X * (1 - Follows.X), -reach, reach)
            : Canvases.Current.IsFromRight ? -Aside * shape
            : Aside * shape;
        return Way + new Vector3(aside, 0, back.Z * (1 - Follows.Y));
    }

    protected override void OnEnable() => All.Value.Add(this);

    protected override void OnDisable() => All.Value.Remove(this);

    private bool IsCovered()
    {
        foreach (var screen in Screens)
            if (screen.IsActive)
                return true;
        return false;
    }
}

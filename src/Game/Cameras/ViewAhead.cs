using Torvik.Ui;

namespace Torvik.Cameras;

/// <summary>A part of the ground with a view of its own, for example in front of doors with names over them.</summary>
public sealed class ViewAhead : Component
{
    /// <summary>World units from the player to the middle of the picture while a screen is open beside him.</summary>
    private const float Aside = 2.5f;

    private static readonly PerGame<List<ViewAhead>> All = new(static () => []);

    /// <summary>The size along x and z, about the object.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>The offset from the object to the middle of the picture, in world units.</summary>
    public required Vector3 Way { get; init; }

    /// <summary>The part of the player's steps by which the picture moves with him, to the sides and ahead.</summary>
    public Vector2 Follows { get; init; } = Vector2.One;

    /// <summary>
    /// How far a player can go to the sides of the middle, in a picture of 16:9, before the picture moves with each
    /// step.
    /// </summary>
    public float Reach { get; init; } = float.PositiveInfinity;

    /// <summary>Own values for the view, with the pitch in degrees down; null for the usual ones.</summary>
    public float? Pitch { get; init; }
    public float? Distance { get; init; }
    public float? Fov { get; init; }

    /// <summary>
    /// Screens that cover one side of the picture: while one of them is open, the player is on the other side.
    /// </summary>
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

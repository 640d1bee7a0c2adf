using Torvik.Hero;

namespace Torvik.Hud;

/// <summary>
/// Keeps the panel of the <see cref="StaysInPicture"/> beside it from covering the player: it lifts the panel over his
/// head. If there is no room above, the panel goes below him.
/// </summary>
[Order(WorldAnchor.Turn + 2)]
public sealed class ClearOfPlayer : Component
{
    private const float UnitsInSecond = 700;

    /// <summary>The middle of the player, from his feet.</summary>
    private static readonly Vector3 Middle = new(0, 1.3f, 0);

    /// <summary>Half the size of the player on the screen, in canvas units.</summary>
    private static readonly Vector2 Figure = new(30, 54);

    /// <summary>
    /// Canvas units below the middle. A panel that only reaches his shoes stays where it is: over his head, words look
    /// like his own.
    /// </summary>
    private const float Ankles = 28;

    private StaysInPicture _place = null!;
    private float _lift;

    /// <summary>The panel, which is above the anchor.</summary>
    public required GameObject Panel { get; init; }

    /// <summary>
    /// A tail that points from the panel at its owner. If the panel were lifted, the tail would point at the player.
    /// </summary>
    public GameObject? Tail { get; init; }

    protected override void OnCreate() => _place = Need<StaysInPicture>();

    protected override void OnEnable() => _lift = 0;

    protected override void OnLateFrame()
    {
        if (!Panel.IsActive)
            return;

        var wanted =
            Camera.Main is { } camera && PlayerFacade.Instance is { } player
                ? LiftOver(camera.ToScreen(player.Transform.Position + Middle))
                : 0;
        _lift = Numbers.MoveTowards(_lift, wanted, UnitsInSecond * Time.Delta);
        Transform.LocalPosition += new Vector3(0, _lift, 0);
        if (Tail.Exists())
            Tail.Active = _lift == 0 || _place.IsBelow;
    }

    private float LiftOver(Vector3 player)
    {
        var rect = Panel.Rect;
        var place = rect.FromScreen(new(player.X, player.Y)) + rect.Pivot * rect.Size;
        var isBefore =
            MathF.Abs(place.X - rect.Size.X / 2) < rect.Size.X / 2 + Figure.X
            && place.Y > -Figure.Y
            && place.Y < rect.Size.Y + Ankles;
        if (!isBefore)
            return 0;

        var over = place.Y + Figure.Y;
        return Transform.LocalPosition.Y + over <= _place.Highest ? over : place.Y - Figure.Y - rect.Size.Y;
    }
}

namespace Torvik.Hud;

/// <summary>
/// Lets letters in the world fade where the player's health bar lies over them: otherwise neither could be read.
/// </summary>
public sealed class BehindHeroPlate : Component
{
    private const float ChangeInSecond = 5;

    /// <summary>The opacity that is left, so that the board does not seem to be empty.</summary>
    private const float Faint = .35f;

    /// <summary>The group that fades. The rectangle of its object is what could lie behind the bar.</summary>
    public required CanvasGroup Group { get; init; }

    protected override void OnLateFrame()
    {
        var wanted = IsBehind() ? Faint : 1;
        if (Group.Alpha != wanted)
            Group.Alpha = Numbers.MoveTowards(Group.Alpha, wanted, ChangeInSecond * Time.Delta);
    }

    private bool IsBehind()
    {
        if (!PlayerHealthView.InstanceExists || Camera.Main is not { } camera)
            return false;

        var plate = PlayerHealthView.Instance!.Rect;
        var end = plate.ToScreen((Vector2.One - plate.Pivot) * plate.Size);
        var centre = camera.ToScreen(Transform.Position);
        var corner = camera.ToScreen(
            Transform.Position
                + Transform.Right * (Rect.Width / 2 * Transform.Scale.X)
                + Transform.Up * (Rect.Height / 2 * Transform.Scale.Y)
        );
        var room = Vector2.Abs(end - plate.Middle) + Vector2.Abs(new Vector2(corner.X - centre.X, corner.Y - centre.Y));
        var way = Vector2.Abs(new Vector2(centre.X, centre.Y) - plate.Middle);
        return way.X < room.X && way.Y < room.Y;
    }
}

namespace Torvik.Skills;

/// <summary>
/// Room for messages during play. It is on the left: in the middle it would hide a player who runs towards the foot of
/// the picture, and on the right are the way home and the tea. In upright windows it takes the whole width.
/// </summary>
public sealed class BesideBelt : Component
{
    /// <summary>The part of the window's width that it takes.</summary>
    public required float Share { get; init; }

    /// <summary>
    /// The height of a row of the belt, and the gap between belt, messages and the window's foot, in units of the
    /// belt's canvas.
    /// </summary>
    public required (float Row, float Air) Heights { get; init; }

    protected override void OnEnable() => Stand();

    protected override void OnFrame() => Stand();

    private void Stand()
    {
        var belt = UISkillSlotManager.InstanceExists ? UISkillSlotManager.Instance : null;
        var height = belt is { IsActive: true } ? belt.Rect.Height : 0;
        var isUpright = Display.Current.IsUpright;
        Rect.AnchorMax = new(isUpright ? 1 : Share, 1);
        // If there is little width, the tea is above the way home.
        var below =
            isUpright ? MathF.Max(height, 2 * Heights.Row)
            : BeltSide.IsLeft ? height
            : 0;
        var canvases = Canvases.Current;
        var scale = belt is null ? 1 : canvases.ScaleOf(belt.GameObject) / canvases.ScaleOf(GameObject);
        Rect.OffsetMin = new(0, (below + Heights.Air) * scale);
    }
}

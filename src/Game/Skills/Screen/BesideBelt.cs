namespace Torvik.Skills;

/// <summary>
/// Room for what passes over the play. It is on the left: in the middle it would hide a player who runs towards the picture's
/// foot, and on the right are the way home and the tea. Only in an upright window it takes the whole width.
/// </summary>
public sealed class BesideBelt : Component
{
    /// <summary>The part of the window's width.</summary>
    public required float Share { get; init; }

    /// <summary>A row of the belt, and what the belt keeps from it and from the window's foot; in units of its canvas.</summary>
    public required (float Row, float Air) Heights { get; init; }

    protected override void OnEnable() => Stand();

    protected override void OnFrame() => Stand();

    private void Stand()
    {
        var belt = UISkillSlotManager.InstanceExists ? UISkillSlotManager.Instance : null;
        var height = belt is { IsActive: true } ? belt.Rect.Height : 0;
        var isUpright = Display.Current.IsUpright;
        Rect.AnchorMax = new(isUpright ? 1 : Share, 1);
        // Where it is narrow, the tea stands over the way home.
        var below =
            isUpright ? MathF.Max(height, 2 * Heights.Row)
            : BeltSide.IsLeft ? height
            : 0;
        var canvases = Canvases.Current;
        var scale = belt is null ? 1 : canvases.ScaleOf(belt.GameObject) / canvases.ScaleOf(GameObject);
        Rect.OffsetMin = new(0, (below + Heights.Air) * scale);
    }
}

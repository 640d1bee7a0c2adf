namespace Torvik.Skills;

/// <summary>
/// Room for what passes over the play: beside the belt, since above it whoever runs towards the picture's foot would be hidden.
/// Only in an upright window it is above.
/// </summary>
public sealed class BesideBelt : Component
{
    /// <summary>Of the window's width.</summary>
    public required float Share { get; init; }

    /// <summary>A row of the belt, and what the belt keeps from it and from the window's foot; in units of its canvas.</summary>
    public required (float Row, float Air) Heights { get; init; }

    /// <summary>Kept free for the backpack and the tea on the right; in units of the belt's canvas.</summary>
    public required float Side { get; init; }

    protected override void OnEnable() => Stand();

    protected override void OnFrame() => Stand();

    private void Stand()
    {
        var belt = UISkillSlotManager.InstanceExists ? UISkillSlotManager.Instance : null;
        var height = belt is { IsActive: true } ? belt.Rect.Height : 0;
        var isUpright = Display.Current.IsUpright;
        var isOnRight = !isUpright && BeltSide.IsLeft;
        Rect.AnchorMin = new(isOnRight ? 1 - Share : 0, 0);
        Rect.AnchorMax = new(isUpright || isOnRight ? 1 : Share, 1);
        // Where it is narrow, the tea stands over the way home, which is always on the right.
        var below =
            isUpright ? MathF.Max(height, 2 * Heights.Row)
            : isOnRight ? Heights.Row
            : 0;
        var canvases = Canvases.Current;
        var scale = belt is null ? 1 : canvases.ScaleOf(belt.GameObject) / canvases.ScaleOf(GameObject);
        Rect.OffsetMin = new(0, (below + Heights.Air) * scale);
        Rect.OffsetMax = new(isOnRight ? -Side * scale : 0, 0);
    }
}

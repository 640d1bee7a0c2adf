using Torvik.Ui;

namespace Torvik.Skills;

/// <summary>
/// Room for what passes over the play: above the belt, and beside it where several rows or an advertisement below would push
/// it up to the player.
/// </summary>
public sealed class BesideBelt : Component
{
    /// <summary>Of the window's width, that the belt leaves free.</summary>
    public required float Share { get; init; }

    /// <summary>A row of the belt, and what the belt keeps from it and from the window's foot; in units of its canvas.</summary>
    public required (float Row, float Air) Heights { get; init; }

    /// <summary>What the backpack and the tea take at the window's side; in units of the belt's canvas.</summary>
    public required float Side { get; init; }

    /// <summary>How long a row in its middle may become.</summary>
    [Runtime]
    public float RowWidth { get; private set; }

    protected override void OnEnable() => Stand();

    protected override void OnFrame() => Stand();

    private void Stand()
    {
        var belt = UISkillSlotManager.InstanceExists ? UISkillSlotManager.Instance : null;
        var height = belt is { IsActive: true } ? belt.Rect.Height : 0;
        var isHigh = height > Heights.Row || BannerView.Instance is { IsShown: true };
        var isBeside = isHigh && !Display.Current.IsUpright;
        var isLeft = isBeside && BeltSide.IsLeft;
        Rect.AnchorMin = new(isLeft ? 1 - Share : 0, 0);
        Rect.AnchorMax = new(isBeside && !isLeft ? Share : 1, 1);
        // Where it is narrow, the tea stands over the way home.
        var least = Display.Current.IsUpright ? 2 * Heights.Row : Heights.Row;
        // Below the belt's free side there is nothing, but the way home is always on the right.
        var below =
            !isBeside ? MathF.Max(height, least)
            : isLeft ? least
            : 0;
        var foot = below + Heights.Air;
        var canvases = Canvases.Current;
        var scale = belt is null ? 1 : canvases.ScaleOf(belt.GameObject) / canvases.ScaleOf(GameObject);
        Rect.OffsetMin = new(0, foot * scale);
        // A longer one on the right would reach the player.
        var sides =
            Display.Current.IsUpright ? 0
            : !isBeside ? 2
            : isLeft ? 1
            : 0;
        RowWidth = Rect.Width - sides * Side * scale;
    }
}

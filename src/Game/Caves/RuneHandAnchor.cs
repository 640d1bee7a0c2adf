namespace Torvik.Caves;

/// <summary>The rune in the player's hand.</summary>
public sealed class RuneHandAnchor : RuneAnchor
{
    private const float PopSeconds = .35f;

    /// <summary>The object of the stone that is seen.</summary>
    public required Transform Stone { get; init; }

    public required MeshRenderer Face { get; init; }
    public required Halo Shine { get; init; }

    /// <summary>Hides the rune while the hand does something else.</summary>
    public void FreeHand(bool isFree) => Face.Enabled = Shine.Enabled = !isFree;

    protected override void Show(CaveLoadSettings? cave)
    {
        if (cave is not null)
            Face.Tint = Shine.Color = cave.ThemeColor;
        Tween.KillAll(Stone);
        if (cave is null)
            Stone.ScaleTo(0, PopSeconds).SetEase(Ease.InBack).OnComplete(() => Stone.GameObject.Active = false);
        else
        {
            Stone.GameObject.Active = true;
            Stone.ScaleTo(1, PopSeconds).SetEase(Ease.OutBack);
        }
    }
}

namespace Torvik.Ui;

/// <summary>Makes its object as wide or as high as the whole screen, even if its parent is smaller.</summary>
public sealed class UIScreenFitter : SelfFitting
{
    public bool FitWidth { get; init; }
    public bool FitHeight { get; init; }

    protected override void Fit()
    {
        if (GetInParents<Canvas>() is not { } canvas)
            return;

        var lack = canvas.Rect.Size - Rect.Size;
        Rect.SizeDelta += new Vector2(FitWidth ? lack.X : 0, FitHeight ? lack.Y : 0);
    }
}

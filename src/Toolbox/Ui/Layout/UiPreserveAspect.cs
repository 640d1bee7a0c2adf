namespace Torvik.Ui;

/// <summary>Keeps the shape of its rectangle: one side follows from the other, whatever sets that.</summary>
public sealed class UiPreserveAspect : SelfFitting
{
    /// <summary>Width by height, such as 1 for a square. Unset, that of the picture beside it.</summary>
    public float? Ratio { get; init; }

    /// <summary>The width follows from the height.</summary>
    public bool IsWidthBasedOnHeight { get; init; }

    protected override void Fit()
    {
        var ratio = Ratio ?? (Get<Image>()?.Sprite is { Size: { X: > 0, Y: > 0 } size } ? size.X / size.Y : 0);
        if (ratio <= 0)
            return;

        // Along a stretched axis the size counts from what the parent gives.
        var given = (Rect.AnchorMax - Rect.AnchorMin) * (GameObject.Parent?.Rect.Size ?? default);
        Rect.SizeDelta = IsWidthBasedOnHeight
            ? Rect.SizeDelta with
            {
                X = Rect.Height * ratio - given.X,
            }
            : Rect.SizeDelta with
            {
                Y = Rect.Width / ratio - given.Y,
            };
    }
}

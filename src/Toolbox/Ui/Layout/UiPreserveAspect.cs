namespace Torvik.Ui;

/// <summary>Keeps the shape of its rectangle: when one side changes, the other one follows.</summary>
public sealed class UiPreserveAspect : SelfFitting
{
    /// <summary>Width by height, such as 1 for a square; null for the shape of the picture on the object.</summary>
    public float? Ratio { get; init; }

    /// <summary>Whether the width follows the height. Otherwise the height follows the width.</summary>
    public bool IsWidthBasedOnHeight { get; init; }

    protected override void Fit()
    {
        var ratio = Ratio ?? (Get<Image>()?.Sprite is { Size: { X: > 0, Y: > 0 } size } ? size.X / size.Y : 0);
        if (ratio <= 0)
            return;

        // Along an axis with stretched anchors, the size counts on top of what the parent gives.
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

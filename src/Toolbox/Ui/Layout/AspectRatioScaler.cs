namespace Torvik.Ui;

/// <summary>Makes its object larger or smaller depending on the shape of the window.</summary>
public sealed class AspectRatioScaler : SelfFitting
{
    /// <summary>
    /// The shape of the narrowest window that counts, as width by height, and the object's size there.
    /// </summary>
    public required (float Shape, float Scale) Narrow { get; init; }

    /// <summary>The shape of the widest window that counts, and the object's size there.</summary>
    public required (float Shape, float Scale) Wide { get; init; }

    protected override void Fit()
    {
        var window = Display.Current.Pixels;
        var shape = Math.Clamp(window.X / window.Y, Narrow.Shape, Wide.Shape);
        Transform.LocalScale = new(Numbers.Map(shape, Narrow.Shape, Wide.Shape, Narrow.Scale, Wide.Scale));
    }
}

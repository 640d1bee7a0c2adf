namespace Torvik.Ui;

/// <summary>Shows its object larger or smaller by the shape of the window.</summary>
public sealed class AspectRatioScaler : SelfFitting
{
    /// <summary>Width by height of the narrowest window that counts, and its size there.</summary>
    public required (float Shape, float Scale) Narrow { get; init; }

    /// <summary>The same of the widest one.</summary>
    public required (float Shape, float Scale) Wide { get; init; }

    protected override void Fit()
    {
        var window = Display.Current.Pixels;
        var shape = Math.Clamp(window.X / window.Y, Narrow.Shape, Wide.Shape);
        Transform.LocalScale = new(Numbers.Map(shape, Narrow.Shape, Wide.Shape, Narrow.Scale, Wide.Scale));
    }
}

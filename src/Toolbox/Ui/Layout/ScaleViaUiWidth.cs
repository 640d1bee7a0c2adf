namespace Torvik.Ui;

/// <summary>Makes its object larger when another one gets wider.</summary>
public sealed class ScaleViaUiWidth : SelfFitting
{
    /// <summary>The object whose width counts.</summary>
    public required Rect Content { get; init; }

    /// <summary>
    /// A width in canvas units, and the object's size at that width. Beyond the two widths the size goes on changing
    /// evenly.
    /// </summary>
    public required (float Width, float Scale) From { get; init; }

    /// <inheritdoc cref="From"/>
    public required (float Width, float Scale) To { get; init; }

    protected override void Fit() =>
        Transform.LocalScale = new(Numbers.Map(Content.Width, From.Width, To.Width, From.Scale, To.Scale));
}

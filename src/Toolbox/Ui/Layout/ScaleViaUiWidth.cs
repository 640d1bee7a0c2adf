namespace Torvik.Ui;

/// <summary>Shows its object the larger, the wider another one is.</summary>
public sealed class ScaleViaUiWidth : SelfFitting
{
    /// <summary>What is measured.</summary>
    public required Rect Content { get; init; }

    /// <summary>Canvas units, and the size that goes with them. Beyond the two it goes on evenly.</summary>
    public required (float Width, float Scale) From { get; init; }

    /// <inheritdoc cref="From"/>
    public required (float Width, float Scale) To { get; init; }

    protected override void Fit() =>
        Transform.LocalScale = new(Numbers.Map(Content.Width, From.Width, To.Width, From.Scale, To.Scale));
}

namespace Orlith.TesterGUI;

/// <summary>How far something has come, from 0 to 1.</summary>
public sealed class ProgressElement(string text, Func<float> part) : Element
{
    private const float BarWidth = 60;
    private const float Gap = 8;

    /// <summary>It is not as it should be.</summary>
    public bool IsWarning { get; set; }

    /// <summary>Has what is left at its right end, instead of what is done at its left.</summary>
    public bool RightToLeft { get; set; }

    internal override float WidthFor(IOverlayPainter painter) => painter.WidthOf(text) + BarWidth + Gap;

    protected override void Paint(IOverlayPainter painter)
    {
        painter.Fill(new Area(0, 5, BarWidth, 13), UIStyles.OffColor);
        var end = BarWidth * Math.Clamp(part(), 0, 1);
        painter.Fill(
            RightToLeft ? new Area(end, 5, BarWidth, 13) : new Area(0, 5, end, 13),
            IsWarning ? UIStyles.WarningColor : UIStyles.OnColor
        );
        painter.Indent(BarWidth + Gap);
        painter.Text(text, UIStyles.NormalColor);
        painter.Indent(-BarWidth - Gap);
    }
}

namespace Orlith.TesterGUI;

/// <summary>A bar that shows how far something has come, from 0 to 1.</summary>
public sealed class ProgressElement(string text, Func<float> part) : Element
{
    private const float BarWidth = 60;
    private const float Gap = 8;

    /// <summary>Gives the bar the colour of a warning.</summary>
    public bool IsWarning { get; set; }

    /// <summary>
    /// Fills the part that is still to do, at the right end, instead of the part that is done, at the left.
    /// </summary>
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

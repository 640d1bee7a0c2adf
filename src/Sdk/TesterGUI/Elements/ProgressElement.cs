namespace Orlith.TesterGUI;

/// <summary>How far something has come, from 0 to 1.</summary>
public sealed class ProgressElement(string text, Func<float> part) : Element
{
    private const float BarWidth = 60;
    private const float Gap = 8;

    internal override float WidthFor(IOverlayPainter painter) => painter.WidthOf(text) + BarWidth + Gap;

    protected override void Paint(IOverlayPainter painter)
    {
        painter.Fill(new Area(0, 5, BarWidth, 13), UIStyles.OffColor);
        painter.Fill(new Area(0, 5, BarWidth * Math.Clamp(part(), 0, 1), 13), UIStyles.OnColor);
        painter.Indent(BarWidth + Gap);
        painter.Text(text, UIStyles.NormalColor);
        painter.Indent(-BarWidth - Gap);
    }
}

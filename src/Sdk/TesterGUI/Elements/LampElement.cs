/*
 * Draws a small square and, to its right, a caption; the state is asked for at each paint, so the
 * lamp follows its source without being told of a change.
 */
namespace Orlith.TesterGUI;

/// <summary>A lamp that is lit while something is true.</summary>
public sealed class LampElement(string text, Func<bool> isOn) : Element
{
    private const float LampWidth = 18;

    internal override float WidthFor(IOverlayPainter painter) => painter.WidthOf(text) + LampWidth;

    protected override void Paint(IOverlayPainter painter)
    {
        var isLit = isOn();
        painter.Fill(new Area(0, 4, 10, 14), isLit ? UIStyles.OnColor : UIStyles.OffColor);
        painter.Indent(LampWidth);
        painter.Text(text, isLit ? UIStyles.NormalColor : UIStyles.DimColor);
        painter.Indent(-LampWidth);
    }
}

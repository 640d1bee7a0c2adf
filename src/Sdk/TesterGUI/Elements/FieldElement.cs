namespace Orlith.TesterGUI;

/// <summary>A line to type into. It tells of every letter.</summary>
public sealed class FieldElement(string name, string text, Action<string>? changed) : Element
{
    private string _text = text;

    protected override void Paint(IOverlayPainter painter)
    {
        painter.Text(name, UIStyles.DimColor, LineLook.Small);
        if (painter.Field(ref _text, name))
            Tell(changed, _text);
    }
}

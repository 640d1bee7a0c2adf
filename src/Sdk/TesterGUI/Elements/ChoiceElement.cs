/*
 * Draws a list of choices under an optional small caption, and passes on the newly chosen text,
 * not its index.
 */
namespace Orlith.TesterGUI;

public sealed class ChoiceElement(string text, IReadOnlyList<string> choices, int chosen, Action<string> changed)
    : Element
{
    private int _chosen = chosen;

    protected override void Paint(IOverlayPainter painter)
    {
        if (text.Length > 0)
            painter.Text(text, UIStyles.DimColor, LineLook.Small);
        if (painter.Choice(choices, ref _chosen))
            Tell(changed, choices[_chosen]);
    }
}

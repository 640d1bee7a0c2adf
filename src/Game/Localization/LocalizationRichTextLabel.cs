namespace Torvik.Localization;

/// <summary>Writes the text into the label on its object.</summary>
public sealed class LocalizationRichTextLabel : LocalizationTextComponent
{
    private Label? _label;

    protected override void TextUpdated(string text)
    {
        _label ??= Need<Label>();
        _label.Text = text;
    }
}

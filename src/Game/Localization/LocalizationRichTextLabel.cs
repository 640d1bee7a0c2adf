namespace Torvik.Localization;

/// <summary>Writes the text into the label on its object, beginning at the side where the language begins.</summary>
public sealed class LocalizationRichTextLabel : LocalizationTextComponent
{
    private Label? _label;
    private bool _isMirrored;

    protected override void TextUpdated(string text)
    {
        _label ??= Need<Label>();
        _label.Text = text;
        if (_isMirrored == LocalizationController.IsRightToLeft)
            return;

        _isMirrored = !_isMirrored;
        _label.Align = TextAlign.Right - (int)_label.Align;
    }
}

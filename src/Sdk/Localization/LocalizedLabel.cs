namespace Orlith.Localization;

/// <summary>Shows a text on the label of its object, in the present language.</summary>
public sealed class LocalizedLabel : LocalizedTextComponent
{
    protected override void TextUpdated() => Need<Label>().Text = Text.Value;
}

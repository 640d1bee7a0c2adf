namespace Orlith.Localization;

/// <summary>Keeps the label on its object at a text.</summary>
public sealed class LocalizedLabel : LocalizedTextComponent
{
    protected override void TextUpdated() => Need<Label>().Text = Text.Value;
}

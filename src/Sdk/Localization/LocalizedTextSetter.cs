namespace Orlith.Localization;

/// <summary>For everything that shows a text and is no label.</summary>
public sealed class LocalizedTextSetter : LocalizedTextComponent
{
    public required Action<string> TextChanged { get; init; }

    protected override void TextUpdated() => TextChanged(Text.Value);
}

namespace Orlith.Localization;

/// <summary>Passes a translated text on to components that show one and are no labels.</summary>
public sealed class LocalizedTextSetter : LocalizedTextComponent
{
    public required Action<string> TextChanged { get; init; }

    protected override void TextUpdated() => TextChanged(Text.Value);
}

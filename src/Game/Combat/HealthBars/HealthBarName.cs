using Torvik.Localization;

namespace Torvik.Combat;

/// <summary>Says whose health a bar shows.</summary>
public sealed class HealthBarName : Component
{
    public required LocalizationRichTextLabel NameText { get; init; }

    public void SetName(string key) => NameText.Show(key);
}

using Torvik.Localization;

namespace Torvik.Combat;

/// <summary>Writes on a bar whose health it shows.</summary>
public sealed class HealthBarName : Component
{
    public required LocalizationRichTextLabel NameText { get; init; }

    public void SetName(string key) => NameText.Show(key);
}

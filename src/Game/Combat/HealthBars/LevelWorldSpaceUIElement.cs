/*
 * Puts a level number on a label and tints the image behind it independently.
 */
using Torvik.Ui;

namespace Torvik.Combat;

/// <summary>A badge with a character's level.</summary>
public sealed class LevelWorldSpaceUIElement : WorldSpaceUIElement
{
    public required Label LevelText { get; init; }
    public required Image Background { get; init; }

    /// <summary>
    /// Shows even -1, the value for which HealthBar hides its badge.
    /// </summary>
    public void SetLevel(int level) => LevelText.Text = $"{level}";

    public void SetBackground(Color color) => Background.Color = color;
}

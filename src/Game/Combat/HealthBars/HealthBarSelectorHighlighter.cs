namespace Torvik.Combat;

/// <summary>The frame round the bar of the enemy that the player aims at.</summary>
public sealed class HealthBarSelectorHighlighter : Component
{
    public required GameObject Highlighter { get; init; }

    public void Highlight(bool isOn) => Highlighter.Active = isOn;

    protected override void OnEnable() => Highlight(false);
}

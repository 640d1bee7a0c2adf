/*
 * Counts the container's whole list of parts as unbroken at first.
 */
namespace Torvik.Mining;

/// <summary>The parts of a relic rock.</summary>
public sealed class RelicRockCutModel(Transform parent, RelicRockCutModelValuesContainer container)
    : AbstractCutModel<RockPart>(
        parent,
        container.CutModelObject ?? container.GameObject,
        container.Parts,
        container.Parts.Length
    )
{
    /// <summary>
    /// Once the last part is broken off, ToggleVisibility returns at once, so this goes through
    /// AllParts instead.
    /// </summary>
    public void Hide()
    {
        foreach (var part in AllParts)
            part.Visibility = false;
    }
}

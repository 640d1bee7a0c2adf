namespace Torvik.Mining;

/// <summary>A template of rocks: one as a whole, and one in the parts that it breaks into.</summary>
/// <param name="Whole">The whole rock, with a <see cref="ManagedRock"/>; switched off.</param>
/// <param name="Cut">The cut rock, with a <see cref="ManagedRockCutModelValuesContainer"/>.</param>
public sealed record RockPrefabsData(Template Whole, Template Cut);

/// <summary>Finds rock templates by their index; an index beyond them gives the nearest one.</summary>
public sealed class RockPrefabsProvider(IReadOnlyList<RockPrefabsData> prefabs)
{
    // Objects that are in no scene do nothing, but their parts can be read.
    private readonly ManagedRockCutModelValuesContainer[] _samples =
    [
        .. prefabs.Select(prefab => prefab.Cut().Need<ManagedRockCutModelValuesContainer>()),
    ];

    public int PrefabsCount => prefabs.Count;

    public int FilterIndex(int index) => Math.Clamp(index, 0, prefabs.Count - 1);

    public Template GetWholePrefab(int index) => prefabs[FilterIndex(index)].Whole;

    public Template GetCutPrefab(int index) => prefabs[FilterIndex(index)].Cut;

    public int GetPartsCount(int index) => _samples[FilterIndex(index)].Parts.Length;

    /// <summary>The number of ore pieces in a rock with that many parts left.</summary>
    public int CountOre(int index, int partsCount) =>
        _samples[FilterIndex(index)].Parts.Take(partsCount).Count(static part => part.HasOre);

    /// <summary>Whether a rock with that many parts left still has ore.</summary>
    public bool HasResources(int index, int partsCount) =>
        _samples[FilterIndex(index)].HasResources(out var lowest) && lowest < partsCount;
}

namespace Torvik.Combat;

/// <summary>Lets every object pass that has none of the tags.</summary>
public sealed class GameObjectIgnoreTagFilter : Component, IGameObjectFilter
{
    public List<string> IgnoreTags { get; set; } = [];

    public void OverrideIgnoreTags(List<string> tags) => IgnoreTags = tags;

    public bool IsPassing(GameObject candidate) => !IgnoreTags.Contains(candidate.Tag);
}

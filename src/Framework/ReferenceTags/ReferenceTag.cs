namespace Velmora;

/// <summary>A name for objects of a scene that can't be misspelled.</summary>
public sealed class ReferenceTag : ConfigAsset
{
    public string Id { get; set; } = "";

    /// <summary>For whoever looks for the right one.</summary>
    public string Description { get; set; } = "";
}

/// <summary>Gives its object tags.</summary>
public sealed class ReferenceTagHolder : Component
{
    public IReadOnlyList<ReferenceTag> Tags { get; set; } = [];
}

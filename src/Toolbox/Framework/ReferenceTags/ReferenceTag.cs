using System.Runtime.CompilerServices;

namespace Velmora;

/// <summary>A name for objects of a scene. Since it is an asset, it can't be misspelled.</summary>
public sealed class ReferenceTag : ConfigAsset
{
    public string Id { get; set; } = "";

    /// <summary>A text for authors who look for the right tag.</summary>
    public string Description { get; set; } = "";

    /// <summary>Tags with the same id are equal. A tag without an id equals only itself.</summary>
    public bool IsSameTag(ReferenceTag? other) =>
        ReferenceEquals(this, other) || other is not null && Id.Length > 0 && Id == other.Id;

    /// <inheritdoc cref="IsSameTag"/>
    public static bool operator ==(ReferenceTag? left, ReferenceTag? right) => left?.IsSameTag(right) ?? right is null;

    public static bool operator !=(ReferenceTag? left, ReferenceTag? right) => !(left == right);

    public override bool Equals(object? other) => IsSameTag(other as ReferenceTag);

    public override int GetHashCode() =>
        Id.Length > 0 ? Id.GetHashCode(StringComparison.Ordinal) : RuntimeHelpers.GetHashCode(this);
}

/// <summary>Gives its object tags.</summary>
public sealed class ReferenceTagHolder : Component
{
    public IReadOnlyList<ReferenceTag> Tags { get; set; } = [];

    public bool HasTag(ReferenceTag tag) => Tags.Contains(tag);
}

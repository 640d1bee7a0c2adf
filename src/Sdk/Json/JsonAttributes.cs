namespace Orlith;

/// <summary>Marks a member that is not public, but is written and read.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SerializeToJsonAttribute : Attribute;

/// <summary>Marks a member that is neither written nor read.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class DontSerializeToJsonAttribute : Attribute;

/// <summary>Gives the member another name in documents.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SerializeToJsonAsAttribute(string alias) : Attribute
{
    public string Alias => alias;
}

/// <summary>
/// Marks a member whose numbers and truth values are written as quoted text, and enumerations by name.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Enum)]
public sealed class SerializeToJsonAsStringAttribute : Attribute;

/// <summary>
/// Marks a collection that is written by its members, like any other object, and not by its elements.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SerializeToJsonDirectlyAttribute : Attribute;

/// <summary>
/// Marks a member that is written with its object's type name, so that reading makes the same kind again.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class)]
public sealed class EncodeInstanceTypeToJsonAttribute : Attribute;

/// <summary>A type that writes and reads itself.</summary>
public interface ICustomJsonSerialization
{
    PropertyTree Serialize();
    void Deserialize(PropertyTree tree);
}

public enum StringNullTreatment
{
    /// <summary>The text "null" means that there is no text.</summary>
    Default,

    /// <summary>The text "null" is a text like any other.</summary>
    NullToString,
}

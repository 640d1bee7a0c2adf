namespace Orlith;

/// <summary>Writes and reads a member that is not public.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SerializeToJsonAttribute : Attribute;

/// <summary>Neither writes nor reads the member.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class DontSerializeToJsonAttribute : Attribute;

/// <summary>The member's name in documents.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SerializeToJsonAsAttribute(string alias) : Attribute
{
    public string Alias => alias;
}

/// <summary>Writes numbers and truth values as quoted text and enumerations by name.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Enum)]
public sealed class SerializeToJsonAsStringAttribute : Attribute;

/// <summary>Writes a collection by its members, like any other object, and not by its elements.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SerializeToJsonDirectlyAttribute : Attribute;

/// <summary>Writes the object's type name with it, so that reading makes the same kind again.</summary>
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
    /// <summary>The text "null" stands for nothing.</summary>
    Default,

    /// <summary>The text "null" is a text like any other.</summary>
    NullToString,
}

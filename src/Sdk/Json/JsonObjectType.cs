namespace Orlith;

/// <summary>What a value was in the JSON text.</summary>
public enum JsonObjectType
{
    String,
    Object,
    Number,
    Boolean,
    Array,
    Null,
}

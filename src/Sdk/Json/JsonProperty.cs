namespace Orlith;

/// <summary>A value of a document, kept as the text it was written as.</summary>
public sealed class JsonProperty(string value, JsonObjectType objectType = JsonObjectType.String)
    : SmartProperty<string>(value)
{
    public static JsonProperty Null => new("null", JsonObjectType.Null);

    public JsonObjectType ObjectType { get; internal set; } = objectType;

    /// <summary>The value that a change has replaced. It counts where the change can't be read.</summary>
    internal string? Replaced { get; set; }

    /// <summary>Whether it is written between quotes.</summary>
    public bool EnquoteValue => ObjectType == JsonObjectType.String;
}

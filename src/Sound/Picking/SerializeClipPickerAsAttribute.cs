namespace Oskel;

/// <summary>Declares a picker: its key in stored assets, and how lists of pickers show it.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SerializeClipPickerAsAttribute(string serializationKey, string displayName, int order) : Attribute
{
    public SerializeClipPickerAsAttribute(string displayName, int order)
        : this(displayName, displayName, order) { }

    public string SerializationKey => serializationKey;
    public string DisplayName => displayName;
    public int Order => order;
}

namespace Oskel;

/// <summary>The rule by which an asset chooses its next clip. The key is the one in stored assets.</summary>
public sealed record OskelClipReferencePickerData(string SerializationKey)
{
    public static OskelClipReferencePickerData Of<TPicker>()
        where TPicker : OskelClipReferencePicker => new(ClipReferencePickerGeneratedTable.KeyOf<TPicker>());
}

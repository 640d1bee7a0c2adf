namespace Oskel;

/// <summary>The rule by which an asset chooses its next clip. Stored assets contain its key.</summary>
public sealed record OskelClipReferencePickerData(string SerializationKey)
{
    public static OskelClipReferencePickerData Of<TPicker>()
        where TPicker : OskelClipReferencePicker => new(ClipReferencePickerGeneratedTable.KeyOf<TPicker>());
}

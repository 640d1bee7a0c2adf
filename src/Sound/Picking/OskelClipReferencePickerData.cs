namespace Oskel;

/// <summary>The rule by which an asset chooses its next clip, under the key that stored assets carry.</summary>
public sealed record OskelClipReferencePickerData(string SerializationKey)
{
    public static OskelClipReferencePickerData Of<TPicker>()
        where TPicker : OskelClipReferencePicker => new(ClipReferencePickerGeneratedTable.KeyOf<TPicker>());
}

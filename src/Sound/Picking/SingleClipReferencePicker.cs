/*
 * Returns the clip at index 0 on each pick, so the list must not be empty.
 */
namespace Oskel;

/// <summary>Always picks the first clip.</summary>
[SerializeClipPickerAs("Single", 0)]
public sealed class SingleClipReferencePicker(IReadOnlyList<AudioClipReference> clips) : OskelClipReferencePicker(clips)
{
    public override AudioClipReference Pick() => Clips[0];
}

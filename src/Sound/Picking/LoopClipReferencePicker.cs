namespace Oskel;

/// <summary>One clip after the other, then from the start.</summary>
[SerializeClipPickerAs("Loop", 3)]
public sealed class LoopClipReferencePicker(IReadOnlyList<AudioClipReference> clips) : OskelClipReferencePicker(clips)
{
    private int _index;

    public override AudioClipReference Pick()
    {
        var clip = Clips[_index];
        _index = (_index + 1) % Clips.Count;
        return clip;
    }
}

namespace Oskel;

/// <summary>Picks one clip after the other, then begins again.</summary>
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

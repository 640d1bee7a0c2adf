namespace Oskel;

/// <summary>Goes up the list of clips and down again. The clips at the ends come once a turn.</summary>
[SerializeClipPickerAs("Ping-Pong", 4)]
public sealed class PingPongClipReferencePicker(IReadOnlyList<AudioClipReference> clips)
    : OskelClipReferencePicker(clips)
{
    private int _index;
    private int _step = 1;

    public override AudioClipReference Pick()
    {
        var clip = Clips[_index];
        if (Clips.Count == 1)
            return clip;

        if (_index + _step < 0 || _index + _step >= Clips.Count)
            _step = -_step;
        _index += _step;
        return clip;
    }
}

/*
 * Remembers the index of the last pick and draws the next one from the other indexes, each equally
 * likely.
 */
namespace Oskel;

/// <summary>Picks any clip but the last one.</summary>
[SerializeClipPickerAs("Random Non Repetitive", 2)]
public sealed class RandomNonRepetitiveClipReferencePicker(IReadOnlyList<AudioClipReference> clips)
    : OskelClipReferencePicker(clips)
{
    private int _lastPicked = -1;

    public override AudioClipReference Pick()
    {
        _lastPicked = GetPickIndex();
        return Clips[_lastPicked];
    }

    private int GetPickIndex()
    {
        // A single clip has to be drawn here, because the code below would turn it into index 1,
        // past the end.
        if (_lastPicked < 0 || _lastPicked >= Clips.Count || Clips.Count == 1)
            return Random.Shared.Next(Clips.Count);

        // Draws from one index fewer and steps over the last pick: with 4 clips and last pick 1,
        // the draws 0, 1, 2 become 0, 2, 3.
        int index = Random.Shared.Next(Clips.Count - 1);
        return index < _lastPicked ? index : index + 1;
    }
}

namespace Oskel;

/// <summary>Picks any clip, even the same one again.</summary>
[SerializeClipPickerAs("Random", 1)]
public sealed class RandomClipReferencePicker(IReadOnlyList<AudioClipReference> clips) : OskelClipReferencePicker(clips)
{
    public override AudioClipReference Pick() => Clips[Random.Shared.Next(Clips.Count)];
}

namespace Oskel;

/// <summary>
/// Chooses the clip of each play. All sources that play an asset share its picker, for as long as one of them uses it.
/// </summary>
public abstract class OskelClipReferencePicker(IReadOnlyList<AudioClipReference> clips)
{
    protected IReadOnlyList<AudioClipReference> Clips => clips;

    public abstract AudioClipReference Pick();
}

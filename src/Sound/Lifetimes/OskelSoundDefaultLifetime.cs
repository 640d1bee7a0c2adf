namespace Oskel;

/// <summary>The source is in use from its first active frame until it is destroyed.</summary>
public sealed class OskelSoundDefaultLifetime : OskelSoundLifetime
{
    /// <summary>
    /// True for long clips: the first play puts the source in use. Code that stops the play may release the source
    /// until the next one.
    /// </summary>
    public bool IsLazy { get; init; }

    protected override void OnStart()
    {
        if (!IsLazy)
            Use();
    }

    /// <summary>
    /// Before a destruction all components are disabled, and only then the first one ends. So the release actions still
    /// listen here.
    /// </summary>
    protected override void OnDisable()
    {
        if (!this.Exists())
            Release();
    }

    protected override void OnDestroy() => Release();
}

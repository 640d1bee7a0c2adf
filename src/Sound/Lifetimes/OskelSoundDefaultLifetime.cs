namespace Oskel;

/// <summary>The source is in use from its first active frame until it is destroyed.</summary>
public sealed class OskelSoundDefaultLifetime : OskelSoundLifetime
{
    /// <summary>For long clips: the first play puts the source in use, and whoever stops it may release it until the next.</summary>
    public bool IsLazy { get; init; }

    protected override void OnStart()
    {
        if (!IsLazy)
            Use();
    }

    /// <summary>On the way to destruction all components are disabled before the first one ends: the release actions still listen.</summary>
    protected override void OnDisable()
    {
        if (!this.Exists())
            Release();
    }

    protected override void OnDestroy() => Release();
}

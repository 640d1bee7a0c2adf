namespace Oskel;

/// <summary>The source is in use from its first active frame until it is destroyed.</summary>
public sealed class OskelSoundDefaultLifetime : OskelSoundLifetime
{
    protected override void OnStart() => Use();

    /// <summary>On the way to destruction all components are disabled before the first one ends: the release actions still listen.</summary>
    protected override void OnDisable()
    {
        if (!this.Exists())
            Release();
    }

    protected override void OnDestroy() => Release();
}

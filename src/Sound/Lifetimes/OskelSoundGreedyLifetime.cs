namespace Oskel;

/// <summary>The source is in use while this component is enabled.</summary>
public sealed class OskelSoundGreedyLifetime : OskelSoundLifetime
{
    protected override void OnEnable() => Use();

    protected override void OnDisable() => Release();
}

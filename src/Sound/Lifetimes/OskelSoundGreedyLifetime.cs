namespace Oskel;

/// <summary>The source is in use while this component is enabled.</summary>
public sealed class OskelSoundGreedyLifetime : OskelSoundLifetime
{
    protected override void OnEnable() => Use();

    /// <summary>Enabled again while old plays still fade out, the source can be used only after the last of them.</summary>
    protected override void OnFrame() => Use();

    protected override void OnDisable() => Release();
}

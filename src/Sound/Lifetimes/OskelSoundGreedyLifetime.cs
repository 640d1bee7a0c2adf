namespace Oskel;

/// <summary>The source is in use while this component is enabled.</summary>
public sealed class OskelSoundGreedyLifetime : OskelSoundLifetime
{
    private bool _isWaiting;

    protected override void OnEnable() => _isWaiting = !ReferencedSoundSource.GetLifetime().TryUse();

    /// <summary>Enabled again while old plays still fade out, the source can be used only after the last of them.</summary>
    protected override void OnFrame()
    {
        if (_isWaiting && !IsUsed)
            _isWaiting = !ReferencedSoundSource.GetLifetime().TryUse();
    }

    protected override void OnDisable()
    {
        _isWaiting = false;
        Release();
    }
}

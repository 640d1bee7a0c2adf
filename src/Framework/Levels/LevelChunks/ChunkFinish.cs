namespace Velmora.Levels.LevelChunks;

/// <summary>
/// The end of a chunk. It reports once that the player has come. Switching it on makes it ready again.
/// </summary>
public sealed class ChunkFinish : Component
{
    private bool _isTriggered;

    public event Action? Finished;

    protected override void OnEnable() => _isTriggered = false;

    protected override void OnTriggerEnter(Collider other)
    {
        if (_isTriggered || !Enabled || other.GameObject.Tag != TagTrigger.PlayerTag)
            return;

        _isTriggered = true;
        Finished?.Invoke();
    }
}

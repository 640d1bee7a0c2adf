using Torvik.Commentary;
using Torvik.Monetization;

namespace Torvik.Mining;

/// <summary>
/// Gives a chunk a prize. Its holder fills up while the chunk is dug out, and opens when that is done. A prize that the
/// player leaves there waits for his next visit.
/// </summary>
public sealed class ChunkPrize : Component
{
    /// <summary>Seconds until an advertisement: the player first sees the holder open.</summary>
    private const float SecondsToAdvertisement = 1.5f;

    private RocksChunkBase _chunk = null!;
    private BoolSaveContextProperty _isReceived = null!;
    private ChunkPrizeHolder? _holder;

    /// <summary>
    /// The template of an object with a <see cref="ChunkPrizeHolder"/>; not needed if the chunk has one below it.
    /// </summary>
    public Template? Prefab { get; set; }

    /// <summary>The place of the holder; null for the chunk's centre.</summary>
    public Transform? CustomSpawnPoint { get; set; }

    public bool IsReceived => _isReceived.Value;

    public event Action? Received;

    protected override void OnCreate()
    {
        _chunk = Need<RocksChunkBase>();
        _isReceived = new BoolSaveContextProperty(this, CaveKeys.Of(this, "reward"));
    }

    protected override void OnEnable()
    {
        _chunk.SetupDone += OnSetupDone;
        _chunk.PercentChanged += OnPercentChanged;
        _chunk.OnCompleted.Add(OnChunkCompleted);
    }

    protected override void OnDisable()
    {
        _chunk.SetupDone -= OnSetupDone;
        _chunk.PercentChanged -= OnPercentChanged;
        _chunk.OnCompleted.Remove(OnChunkCompleted);
        if (_holder.Exists())
            _holder.Collected -= OnCollected;
    }

    protected override void OnStart()
    {
        // A completed chunk is not filled again, so it never raises the event.
        if (_chunk.IsCompleted)
            OnSetupDone();
    }

    private void OnSetupDone()
    {
        if (_holder.Exists())
            return;

        _holder = GetInChildren<ChunkPrizeHolder>() ?? Place();
        if (_holder is null)
            return;

        _holder.Collected += OnCollected;
        if (_isReceived.Value)
            _holder.ShowEmpty();
        else if (_chunk.IsCompleted)
            _holder.ShowReward();
        else
            _holder.SetProgress(_chunk.CompletePercentage);
    }

    private ChunkPrizeHolder? Place() =>
        Prefab?.Spawn(GameObject, CustomSpawnPoint?.Position ?? _chunk.GetCenter()).GetInChildren<ChunkPrizeHolder>();

    private void OnPercentChanged(float percentage)
    {
        if (!_chunk.IsCompleted)
            _holder.OrNull()?.SetProgress(percentage);
    }

    private void OnChunkCompleted()
    {
        if (!_holder.Exists())
            return;

        AdsConfig.Instance.ShowInterstitial("chunk_completed", SecondsToAdvertisement);
        _holder.EnableCamera().Forget();
        _holder.ShowReward();
        VoiceEvents.Instance?.MiningAreaCleared();
    }

    private void OnCollected()
    {
        _isReceived.Settle(true);
        Received?.Invoke();
        VoiceEvents.Instance?.PickedOre();
    }
}

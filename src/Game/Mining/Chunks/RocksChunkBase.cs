namespace Torvik.Mining;

/// <summary>
/// An area of rocks that are placed, counted and rewarded together. When nearly all of its ore is gone it is completed
/// once and for good, and its last rocks burst.
/// </summary>
public abstract class RocksChunkBase : Component, IInitializableRocksChunk, IManagedRockParent
{
    public const float CompleteAtPercent = .98f;

    private BoolSaveContextProperty _isCompleted = null!;
    private ChunkSerializedData _serializedData = new();
    private RocksChunksRoot? _root;
    private int _totalRockCount;
    private int _rocksWithOreCount;

    /// <summary>The ore in all of its rocks.</summary>
    public RockSettings RockSettings { get; set; } = null!;

    /// <summary>
    /// Models that cover some of its rocks until the first blow, one for each of the rock templates; or nothing.
    /// </summary>
    public IReadOnlyList<Model> Dress { get; set; } = [];

    public Signal OnCompleted { get; } = [];

    /// <summary>Raised when it has its rocks.</summary>
    public event Action? SetupDone;
    public event Action<float>? PercentChanged;

    public List<ManagedRock> ActiveRocks { get; } = [];

    public bool IsCompleted => _isCompleted.Value;

    /// <summary>The last time at which one of its rocks was struck.</summary>
    [Runtime]
    public double LastDug { get; private set; } = double.NegativeInfinity;

    /// <summary>The part of its rocks whose ore is gone, from 0 to 1.</summary>
    public float CompletePercentage { get; private set; }

    /// <summary>The areas in which rocks are placed, in that order.</summary>
    public abstract IReadOnlyList<ChunkArea> Areas { get; }

    IManagedRockDependency IManagedRockParent.RockDependency =>
        _root?.CurrentCave?.RockDependency ?? throw new InvalidOperationException($"{this} has no cave.");

    int IManagedRockParent.ChildrenHealth => RockSettings.GetFinalHealth();

    RockSettings IManagedRockParent.ChildrenSettings => RockSettings;

    IReadOnlyList<Model> IManagedRockParent.ChildrenDress => Dress;

    /// <summary>Finds the place where its prize appears.</summary>
    public abstract Vector3 GetCenter();

    public void Initialize(ChunkSerializedData data, RocksChunksRoot root)
    {
        _serializedData = data;
        _root = root;
        _rocksWithOreCount = 0;
        ActiveRocks.EnsureCapacity(data.BlocksCount);
    }

    public void AddRock(ManagedRock rock, bool hasResources)
    {
        ActiveRocks.Add(rock);
        if (hasResources)
            _rocksWithOreCount++;
    }

    public void OnRocksGenerated()
    {
        _totalRockCount = ActiveRocks.Count;
        CheckIfCompleted();
        SetupDone?.Invoke();
    }

    public void DestroyAllRocks()
    {
        while (ActiveRocks.Count > 0)
        {
            var last = ActiveRocks[^1];
            ActiveRocks.RemoveAt(^1);
            last.Burst();
        }
    }

    void IManagedRockParent.ReportRockDestroyed(ManagedRock rock, RockSerializedData data)
    {
        _serializedData.RemoveRockData(data);
        ActiveRocks.Remove(rock);
        _root?.MarkChanged();
    }

    void IManagedRockParent.ReportRockDroppedAllResources()
    {
        _rocksWithOreCount--;
        CheckIfCompleted();
    }

    void IManagedRockParent.ReportRockChanged()
    {
        LastDug = Time.Now;
        _root?.MarkChanged();
    }

    protected override void OnCreate() => _isCompleted = new BoolSaveContextProperty(this, CaveKeys.Of(this, "chunk"));

    private void CheckIfCompleted()
    {
        // A chunk without any rocks is never cleared.
        if (_totalRockCount == 0)
            return;

        CompletePercentage = 1 - _rocksWithOreCount / (float)_totalRockCount;
        PercentChanged?.Invoke(CompletePercentage);
        if (IsCompleted || CompletePercentage < CompleteAtPercent)
            return;

        _isCompleted.Value = true;
        OnCompleted.Raise();
        DestroyAllRocks();
        _root?.SaveCompletion();
    }
}

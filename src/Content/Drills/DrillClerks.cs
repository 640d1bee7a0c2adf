using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Hero;
using Torvik.Economy;
using Torvik.Hero;
using Velmora.Levels.LevelChunks;

namespace Torvik.Content.Drills;

/// <summary>Clerks who are paid to be hit. Until each has fallen once, the chunk can't be finished.</summary>
public sealed class DrillClerks : Component
{
    private const int BlowsToFall = 4;

    /// <summary>Seconds from the last one's fall until all have got up and gone to lunch.</summary>
    private const float SecondsToLunch = 3.4f;

    /// <summary>Of the player's full health that a poke takes.</summary>
    private const float PokePart = .06f;

    private readonly HashSet<IHealth> _fallen = [];
    private List<IHealth> _all = [];

    public required LevelChunk Chunk { get; init; }

    /// <summary>All of them are below it.</summary>
    public required GameObject Crowd { get; init; }

    /// <summary>They take as many blows from everybody.</summary>
    public required AbstractUpgradeNode Strength { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        _all = GameObject.GetAllInChildren<IHealth>();
        var health = Math.Max(1, (int)(Strength.Value * BlowsToFall));
        foreach (var clerk in _all)
        {
            clerk.Setup(health, health);
            clerk.Died += Count;
        }
        if (PlayerFacade.Instance is { } player)
            foreach (var clerk in GameObject.GetAllInChildren<PracticeTarget>())
                clerk.Damage = Math.Max(1, (int)(player.Health.MaxValue * PokePart));
        if (LevelChunksManager.Instance is { } course)
            course.OnChunkLoaded += Begin;
    }

    protected override void OnDestroy()
    {
        foreach (var clerk in _all)
            clerk.Died -= Count;
        if (LevelChunksManager.Instance is { } course)
            course.OnChunkLoaded -= Begin;
        base.OnDestroy();
    }

    private void Begin(LevelChunk chunk, int index)
    {
        if (chunk != Chunk)
            return;

        CancelCalls();
        Crowd.Active = true;
        _fallen.Clear();
        Chunk.DisableChunk();
    }

    private void Count(IHealth clerk)
    {
        if (!_fallen.Add(clerk) || _fallen.Count < _all.Count || LevelChunksManager.Instance?.CurrentChunk != Chunk)
            return;

        Chunk.EnableChunk();
        Later(SecondsToLunch, () => Crowd.Active = false);
    }
}

using Torvik.Combat;
using Torvik.Content.Guidance;
using Torvik.Content.Hero;
using Torvik.Economy;
using Torvik.Guidance;
using Torvik.Hero;
using Velmora.Levels.LevelChunks;

namespace Torvik.Content.Drills;

/// <summary>
/// Clerks who are paid to be hit. Those who have fallen stay down until all have, which opens the chunk's finish; then
/// they get up and go to lunch.
/// </summary>
public sealed class DrillClerks : Component
{
    private const int BlowsToFall = 4;

    /// <summary>Seconds from the last one's fall.</summary>
    private const float SecondsToRise = 2.5f;
    private const float SecondsToLunch = 3.4f;

    /// <summary>The part of the player's full health that a poke takes.</summary>
    private const float PokePart = .06f;

    private readonly HashSet<IHealth> _fallen = [];
    private readonly Dictionary<IHealth, PracticeTarget> _all = [];

    public required LevelChunk Chunk { get; init; }

    /// <summary>The parent of all clerks.</summary>
    public required GameObject Crowd { get; init; }

    /// <summary>
    /// The clerks' health follows this upgrade, so that they take the same number of blows from everybody.
    /// </summary>
    public required AbstractUpgradeNode Strength { get; init; }

    protected override void OnStart()
    {
        var health = Math.Max(1, (int)(Strength.Value * BlowsToFall));
        foreach (var clerk in GameObject.GetAllInChildren<PracticeTarget>())
        {
            clerk.StaysDown = true;
            var itsHealth = clerk.Need<IHealth>();
            itsHealth.Setup(health, health);
            itsHealth.Died += Count;
            _all.Add(itsHealth, clerk);
            // While a clerk stands, the guide points to him: not to the way on, and not home with a full backpack.
            clerk.GameObject.Add(new Goal { Order = GuideOrder.Won, IsDue = () => !_fallen.Contains(itsHealth) });
            if (PlayerFacade.Instance is { } player)
                clerk.Damage = Math.Max(1, (int)(player.Health.MaxValue * PokePart));
        }
        Crowd.Active = false;
        if (LevelChunksManager.Instance is { } course)
            course.OnChunkLoaded += Begin;
    }

    protected override void OnDestroy()
    {
        foreach (var health in _all.Keys)
            health.Died -= Count;
        if (LevelChunksManager.Instance is { } course)
            course.OnChunkLoaded -= Begin;
    }

    private void Begin(LevelChunk chunk, int index)
    {
        if (chunk != Chunk)
            return;

        CancelCalls();
        Crowd.Active = true;
        Rise();
        _fallen.Clear();
        Chunk.DisableChunk();
    }

    private void Rise()
    {
        foreach (var health in _fallen)
            _all[health].GetUp();
    }

    /// <summary>Sends the clerks to lunch. They have been hit enough, and nobody turns back for them.</summary>
    private void Leave()
    {
        Rise();
        foreach (var clerk in _all.Values)
            clerk.Need<IMakeUndetectableForWhile>().ToggleDetectable(false);
    }

    private void Count(IHealth clerk)
    {
        if (!_fallen.Add(clerk) || _fallen.Count < _all.Count || LevelChunksManager.Instance?.CurrentChunk != Chunk)
            return;

        Chunk.EnableChunk();
        Later(SecondsToRise, Leave);
        Later(SecondsToLunch, () => Crowd.Active = false);
    }
}

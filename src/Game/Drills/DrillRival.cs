/*
 * Moves the rival through each chunk in three stages: he waits beside the landing place, runs to
 * the finish once the player has landed, and stays there. GetReady starts a round when a chunk is
 * loaded, OnFrame calls SetOff and then checks his progress at intervals, and either his arrival
 * or Concede ends it. The flags _isWaiting and _isThere hold the stage; while both are false he
 * runs.
 */
using Torvik.Combat;
using Torvik.Dialogues;
using Torvik.Hero;
using Torvik.Levels;
using Velmora.Levels.LevelChunks;

namespace Torvik.Drills;

/// <summary>A rival who runs the same course, always one level ahead of the player, and is proud of it.</summary>
public sealed class DrillRival : Component
{
    /// <summary>The offset from the start of a chunk to where its runners land.</summary>
    public static readonly Vector3 Landing = new(0, 0, 13);

    private static readonly Vector3 Aside = new(-3, 0, 0);
    private const float SecondsBetweenThoughts = .6f;
    private const float Wobble = 1.6f;
    private const float NearEnough = 3;

    private NavMeshMovement _movement = null!;
    private LevelWorldSpaceUIPresenter _badge = null!;
    private bool _isKnown;
    private bool _isWaiting;
    private bool _isThere;
    private float _untilThought;

    /// <summary>The player's level.</summary>
    public required LevelNode Level { get; init; }
    public required SpeechBubble Bubble { get; init; }

    /// <summary>
    /// The text keys of what he says: to a player who lands beside him for the first time, when he is first, and when
    /// he isn't.
    /// </summary>
    public required (string Hello, string First, string Second) Lines { get; init; }

    protected override void OnCreate()
    {
        _movement = Need<NavMeshMovement>();
        _badge = Need<LevelWorldSpaceUIPresenter>();
        Level.Changed += ShowLevel;
        // Changed only tells of later changes, so the badge is filled once here.
        ShowLevel();
    }

    protected override void OnStart()
    {
        if (LevelChunksManager.Instance is not { } course)
            return;
        course.OnChunkLoaded += GetReady;
        course.ChunkFinished += Concede;
    }

    protected override void OnDestroy()
    {
        Level.Changed -= ShowLevel;
        if (LevelChunksManager.Instance is { } course)
        {
            course.OnChunkLoaded -= GetReady;
            course.ChunkFinished -= Concede;
        }
    }

    protected override void OnFrame()
    {
        if (_isWaiting && HasPlayerLanded)
            SetOff();
        _movement.LookAtNearTarget();
        // The countdown comes last in the condition, so it runs only while he is under way.
        if (_isWaiting || _isThere || (_untilThought -= Time.Delta) > 0)
            return;

        _untilThought = SecondsBetweenThoughts;
        if (Vectors.FlatDistance(Transform.Position, _movement.TargetPosition) < NearEnough)
        {
            _isThere = true;
            Bubble.Show(Lines.First);
        }
        else
        {
            _movement.DeviateTargetPosition(Wobble);
            _movement.CheckProximity();
        }
    }

    /// <summary>
    /// True once the player can move and is less than 1.5 behind the rival along Z: with the rival
    /// at 113, from just over 111.5.
    /// </summary>
    private bool HasPlayerLanded =>
        PlayerFacade.Instance is { Control.IsLocked: false } player
        && player.Transform.Position.Z > Transform.Position.Z - 1.5f;

    private void GetReady(LevelChunk chunk, int index)
    {
        (_isWaiting, _isThere) = (true, false);
        _movement.Warp(chunk.Transform.Position + Landing + Aside);
        // His own place as the target keeps him from running on to the last finish.
        _movement.SetDestination(Transform.Position);
    }

    private void SetOff()
    {
        var finish = LevelChunksManager.Instance!.CurrentChunk!.ChunkFinish.Transform.Position;
        // Without a path he goes on waiting, and OnFrame tries again in the next frame.
        if (!_movement.IsPathValid(finish))
            return;

        _isWaiting = false;
        _untilThought = SecondsBetweenThoughts;
        _movement.SetDestination(finish);
        if (_isKnown)
            return;

        _isKnown = true;
        Bubble.Show(Lines.Hello);
    }

    private void Concede()
    {
        if (!_isThere)
            Bubble.Show(Lines.Second);
        // Ends the run, so that he doesn't claim to be first when he arrives later.
        _isThere = true;
    }

    private void ShowLevel() => _badge.OnLevelChanged(Level.Value + 2);
}

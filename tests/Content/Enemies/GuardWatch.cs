using Torvik.Enemies;
using Torvik.Enemies.Attacks;

namespace Torvik.Content.Enemies.Tests;

/// <summary>How long a camp's guard fights, and how many of his attacks he gets to show.</summary>
internal sealed class GuardWatch
{
    private readonly Game _game;
    private readonly HashSet<EnemyAttackSequence> _begun = [];
    private readonly HashSet<EnemyAttackSequence> _shown = [];

    public GuardWatch(Game game)
    {
        _game = game;
        game.FrameStarted += Look;
    }

    public float Seconds { get; private set; }

    /// <summary>The part of his special attacks that he has brought to their end, from 0 to 1.</summary>
    public float PartShown { get; private set; }

    private void Look()
    {
        var guard = _game.Scenes.FindAll<Enemy>().Find(static enemy => enemy.Kinds.Contains(StaffKinds.Guards));
        if (guard is not { CurrentState: Enemy.State.Attack })
            return;

        Seconds += Time.Delta;
        var all = guard.GetAll<EnemyAttackSequence>();
        foreach (var attack in all)
            if (attack.IsRunning)
                _begun.Add(attack);
            else if (_begun.Contains(attack))
                _shown.Add(attack);
        PartShown = (float)_shown.Count / all.Count;
    }
}

/*
 * Passes the death of the IHealth found at creation on to a static event, so listeners need no
 * reference to this component.
 */
using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Ends the match when its enemy dies.</summary>
public sealed class NetworkBossDeadInvoker : Component
{
    private static readonly PerGame<Listeners> Listening = new(static () => new());

    private IHealth _health = null!;

    /// <summary>Raised in every game.</summary>
    public static event Action? BossDied
    {
        add => Listening.Value.BossDied += value;
        remove => Listening.Value.BossDied -= value;
    }

    protected override void OnCreate()
    {
        _health = Need<IHealth>();
        _health.Died += Tell;
    }

    protected override void OnDestroy() => _health.Died -= Tell;

    /// <summary>
    /// Every instance raises the same event of the current game, whichever health died; with no
    /// listeners, nothing happens.
    /// </summary>
    private static void Tell(IHealth health) => Listening.Value.BossDied?.Invoke();

    private sealed class Listeners
    {
        public Action? BossDied;
    }
}

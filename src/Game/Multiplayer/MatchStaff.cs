using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>
/// Keeps so many enemies on their feet. The game that decides over it calls them; if it is lost, the next one counts who is
/// there and goes on.
/// </summary>
public sealed class MatchStaff : NetworkBehaviour
{
    private const float SecondsBetween = 2;

    private TickTimer _next;

    public required EnemyTemplate Kind { get; set; }
    public int Count { get; set; } = 1;

    protected override void NetworkTick()
    {
        if (!IsSpawned || _next.IsRunning && !_next.IsExpired)
            return;

        _next = TickTimer.FromSeconds(SecondsBetween);
        if (Game.Current.Scenes.FindAll<EnemyInMatch>().Count < Count)
            Kind.Spawn(Transform.Position, Transform.Rotation, Name);
    }
}

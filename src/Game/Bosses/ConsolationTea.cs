using Torvik.Collectables;
using Torvik.Combat;
using Torvik.Enemies.Zones;
using Torvik.Hero;

namespace Torvik.Bosses;

/// <summary>
/// Puts tea at a boss's door for a player who has fainted in the fight, as much as his flask has lost. Nobody should
/// have to face the boss again without tea. It belongs into the boss's zone.
/// </summary>
public sealed class ConsolationTea : Component
{
    /// <summary>The number of cups with which a player begins the game.</summary>
    private const int FullFlask = 3;

    private readonly Action<IHealth> _console;
    private CombatZone _zone = null!;
    private PlayerFacade? _player;

    public ConsolationTea() => _console = _ => Console();

    /// <summary>The tea, on an object that is inactive.</summary>
    public required CurrencyCollectable Tea { get; init; }

    protected override void OnCreate()
    {
        _zone = GetInParents<CombatZone>()!;
        _zone.OnCompleted.Add(TakeAway);
    }

    protected override void OnDestroy() => _zone.OnCompleted.Remove(TakeAway);

    protected override void OnEnable() => PlayerFacade.OnInitialized(Follow);

    protected override void OnDisable()
    {
        PlayerFacade.Forget(Follow);
        if (_player.Exists())
            _player.Health.Died -= _console;
        _player = null;
    }

    private void Follow()
    {
        _player = PlayerFacade.Instance;
        _player!.Health.Died += _console;
    }

    private void Console()
    {
        const float Reach = 8;

        var missing = FullFlask - _player!.HealthPotions.Value;
        if (missing <= 0 || CombatZone.At(_player.Transform.Position + Vector3.UnitY) != _zone)
            return;

        TakeAway();
        Tea.Amount = missing;
        if (Game.Current.Navigation.Sample(Transform.Position, Reach, out var place))
            Tea.GameObject.Parent!.Transform.Position = place;
        Tea.GameObject.Active = true;
    }

    private void TakeAway() => Tea.GameObject.Active = false;
}

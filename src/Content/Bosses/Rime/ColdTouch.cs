using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Hero.Reactions;

namespace Torvik.Content.Bosses;

/// <summary>
/// Each hit on the player during her fight freezes him a little. His pose at that moment is kept for the museum.
/// </summary>
public sealed class ColdTouch : Component
{
    /// <summary>Several touches at once are one mistake.</summary>
    private const float SecondsOfMistake = 1.5f;

    private Enemy _rime = null!;
    private PlayerFacade? _player;
    private double _nextMistake;

    /// <summary>The stacks of frost that each touch adds. Ten freeze a player stiff.</summary>
    public int Stacks { get; init; } = 3;

    protected override void OnCreate() => _rime = Need<Enemy>();

    protected override void OnEnable() => PlayerFacade.OnInitialized(Follow);

    protected override void OnDisable()
    {
        PlayerFacade.Forget(Follow);
        if (_player.Exists())
            _player.Hittable.HitInfoEvent -= Touch;
        _player = null;
    }

    private void Follow()
    {
        _player = PlayerFacade.Instance;
        _player!.Hittable.HitInfoEvent += Touch;
    }

    private void Touch(HitInfo hit)
    {
        if (_rime.CurrentState != Enemy.State.Attack)
            return;

        _player!.GameObject.GetInChildren<PlayerFreezeHandler>()?.TryFreeze(Stacks);
        if (Time.Now < _nextMistake)
            return;

        _nextMistake = Time.Now + SecondsOfMistake;
        _rime.Arena?.GetInChildren<PoseMuseum>()?.Remember(_player.GameObject.GetInChildren<Animator>()!);
    }
}

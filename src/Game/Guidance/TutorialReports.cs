using Torvik.Analytics;
using Torvik.Combat;
using Torvik.Hero;
using Torvik.Places;
using Torvik.States;

namespace Torvik.Guidance;

/// <summary>Reports that a new player begins, and his first actions.</summary>
public sealed class TutorialReports : Component
{
    /// <summary>
    /// Seconds after which he has seen the hall between town and cave: if he was only carried through it, he has not.
    /// </summary>
    private const float SecondsToArrive = 0.5f;

    private PlayerFacade? _player;

    protected override void OnStart() => PlayerFacade.OnInitialized(Begin);

    protected override void OnEnable() => TownTrigger.OnEnterHub += OnLeftTown;

    protected override void OnDisable() => TownTrigger.OnEnterHub -= OnLeftTown;

    protected override void OnDestroy()
    {
        PlayerFacade.Forget(Begin);
        if (_player.Exists())
            _player.Attack.RockHit -= OnRockHit;
    }

    private void Begin()
    {
        if (Beginning.IsOver)
            return;

        Tutorial.Start();
        _player = PlayerFacade.Instance!;
        _player.Attack.RockHit += OnRockHit;
    }

    private void OnLeftTown() => Later(SecondsToArrive, LookForHall);

    private void LookForHall()
    {
        if (!CaveTrigger.IsPlayerInCave)
            TutorialProgress.EnteredCavesHub();
    }

    private void OnRockHit(MineableHitInfo hit) => TutorialProgress.StartedMining();
}

using Torvik.Cameras;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Places;
using Torvik.Strolling;
using Torvik.Travel;

namespace Torvik.Town;

/// <summary>
/// The scene when the player comes to town for the first time after the people whom he has freed: they stand round him
/// and cheer.
/// </summary>
public sealed class Homecoming : Component
{
    private TeleportController? _journey;

    public required Cutscene Film { get; init; }

    /// <summary>The places of those who cheer, seen from where the player lands.</summary>
    public required IReadOnlyList<Vector3> Places { get; init; }

    protected override void OnStart()
    {
        _journey = TeleportController.Instance;
        _journey?.OnTeleport += OnJourney;
        TownTrigger.OnEnterTown += Gather;
    }

    protected override void OnDestroy()
    {
        _journey?.OnTeleport -= OnJourney;
        TownTrigger.OnEnterTown -= Gather;
    }

    private void Gather()
    {
        if (!FirstWayHome.IsAhead || _journey is not { IsTeleporting: true })
            return;

        foreach (var (walker, place) in CheckForCutscene.CallEverybody().Zip(Places))
            walker.Get<NavAgent>()?.Warp(_journey.Transform.Position + place);
    }

    private void OnJourney(bool hasEnded)
    {
        if (!hasEnded || !FirstWayHome.IsAhead || PlayerFacade.Instance is not { IsInTown: true, Health.IsDead: false })
            return;

        FirstWayHome.End();
        Film.Play();
    }
}

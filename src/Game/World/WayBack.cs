using Oskel;
using Torvik.Caves;
using Torvik.HardMode;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.World;

/// <summary>
/// A portal in town. It wakes when the player leaps home, and carries it back to the very place that it left, as long as
/// the cave is still there.
/// </summary>
public sealed class WayBack : Component
{
    private const float SecondsToDark = .16f;
    private const float SecondsOfDark = .08f;
    private const float SecondsToLight = .3f;

    private TeleportController? _journey;
    private CaveModel? _cave;
    private Vector3 _place;

    /// <summary>All that is there only while it works.</summary>
    public required GameObject Light { get; init; }
    public OskelSoundSourceCompatibilityWrapper? Sound { get; set; }

    private bool IsOpen =>
        _cave is { } cave && cave.Exists() && cave.LoadedOnDifficultySettings == HardModeController.Level;

    public void Return()
    {
        if (!IsOpen || PlayerFacade.Instance is not { } player)
            return;

        player.Control.Lock(this);
        Sound.OrNull()?.PlaySound();
        if (FadeView.Instance is { } fader)
            fader.Blink(SecondsToDark, SecondsOfDark, SecondsToLight, () => Run(Arrive(player)));
        else
            Run(Arrive(player));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Light.Active = false;
    }

    protected override void OnStart()
    {
        base.OnStart();
        _journey = TeleportController.Instance;
        if (_journey.Exists())
            _journey.OnTeleport += OnJourney;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (_journey.Exists())
            _journey.OnTeleport -= OnJourney;
    }

    protected override void OnFrame()
    {
        if (Light.Active && !IsOpen)
            Light.Active = false;
    }

    /// <summary>A way out that takes whoever touches it would send the player home again.</summary>
    private static bool IsInWayOut(Vector3 place)
    {
        const float Near = 1.5f;

        var here = new List<Collider>();
        Game.Current.Physics.Overlap(place, Near, here);
        return here.Exists(static collider => collider.Get<PortalCity>() is not null);
    }

    private void OnJourney(bool hasEnded)
    {
        if (hasEnded)
        {
            Light.Active = IsOpen;
            return;
        }

        _cave = CaveTrigger.IsPlayerInCave ? CaveLoader.LoadedCave : null;
        _place = PlayerFacade.Instance!.Transform.Position;
        if (IsInWayOut(_place) && WayPointsRoot.Instance?.FirstWaypoint is { } first)
            _place = first.GetSpawnPoint();
    }

    private IEnumerator<Wait> Arrive(PlayerFacade player)
    {
        _cave = null;
        player.Warp(_place);
        player.OnPortalEnter();
        // The town must see the player go before the cave greets it.
        yield return Wait.PhysicsStep;
        TownTrigger.LeaveHubForCave();
        player.Control.Unlock(this);
        PlayerUiTriggerInteractor.Instance?.ClearAllRegistered();
    }
}

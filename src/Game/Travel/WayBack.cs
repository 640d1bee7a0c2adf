using Oskel;
using Torvik.Caves;
using Torvik.Guidance;
using Torvik.HardMode;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Places;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Travel;

/// <summary>
/// A portal in town. It wakes when the player has come home, and carries it back to the very place that it left. That is
/// saved; whoever faints in a fight comes back to where it began.
/// </summary>
public sealed class WayBack : Component
{
    private const float SecondsToDark = .16f;
    private const float SecondsOfDark = .08f;
    private const float SecondsToLight = .3f;
    private const float SecondsToWake = .4f;

    /// <summary>What is lost at most when the player faints or the program is killed.</summary>
    private const float SecondsBetweenNotes = 1;

    /// <summary>Cosine of the angle, seen from the landing, within which the player runs into it.</summary>
    private const float TowardsIt = .8f;

    private IDataProperty<LeftPlace> _saved = null!;
    private TeleportController? _journey;
    private CaveLoadSettings? _cave;
    private Vector3? _seen;
    private float _untilNote;

    /// <summary>All that is there only while it works.</summary>
    public required GameObject Light { get; init; }

    /// <summary>The part of it that fills the ring, from the middle.</summary>
    public required Transform Whirl { get; init; }
    public OskelSoundSourceCompatibilityWrapper? Sound { get; set; }

    /// <summary>Where it leads; null while it is closed.</summary>
    public CaveLoadSettings? Cave => IsOpen ? _cave : null;

    /// <summary>Whoever has run on into it at his first return would be carried off in the middle of his welcome.</summary>
    private static bool IsWelcomed =>
        FirstTrip.IsAhead && (Attention.IsOn(Sight.Talk) || FirstWelcome.Instance is { IsGoingOn: true });

    private bool IsOpen => _cave is { IsUnlocked: true } && _saved.Value.Difficulty == HardModeController.Level;

    public void Return()
    {
        if (!IsOpen || PlayerFacade.Instance is not { } player)
            return;

        Sound.OrNull()?.PlaySound();
        CaveLoadTrigger.CurrentCaveLevel = _cave!.CaveLevel;
        // A load holds the player by itself, and lets go when it fails, too.
        if (!CaveLoader.IsThere(_cave))
        {
            CaveLoader.Load(_cave, _ => Run(Arrive(player)));
            return;
        }

        Analytics.GameEvents.CaveOpened(_cave.EventName);
        if (FadeView.Instance is { } fader)
        {
            player.Control.Lock(this);
            fader.Blink(SecondsToDark, SecondsOfDark, SecondsToLight, () => Run(Arrive(player)));
        }
        else
            Run(Arrive(player));
    }

    protected override void OnCreate()
    {
        _saved = DataSaveManager.Instance.GetProperty("way_back", new LeftPlace());
        _cave = CaveLoadSettingsCollection.Instance.List.Find(cave => cave.Id == _saved.Value.Cave);
        Light.Active = false;
    }

    protected override void OnStart()
    {
        _journey = TeleportController.Instance;
        if (_journey.Exists())
            _journey.OnTeleport += OnJourney;
    }

    protected override void OnDestroy()
    {
        if (_journey.Exists())
            _journey.OnTeleport -= OnJourney;
    }

    protected override void OnFrame()
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        Shine(player.IsInTown && IsOpen && _journey is not { IsTeleporting: true } && !IsWelcomed);
        _untilNote -= Time.Delta;
        if (_untilNote > 0)
            return;

        _untilNote = SecondsBetweenNotes;
        var isAtWork =
            CaveTrigger.IsPlayerInCave
            && player is { IsInCombatZone: false, Control.IsLocked: false, Health.IsDead: false };
        // A cave notices a moment later that the player was carried out of it, so a place counts from the next time on.
        if (isAtWork && _seen is { } place)
            Note(place);
        _seen = isAtWork ? player.Transform.Position : null;
    }

    private static bool IsIn<T>(Vector3 place, float near)
        where T : Component
    {
        var here = new List<Collider>();
        Game.Current.Physics.Overlap(place, near, here);
        return here.Exists(static collider => collider.Get<T>() is not null);
    }

    private void Shine(bool isOn)
    {
        if (Light.Active == isOn)
            return;

        Light.Active = isOn;
        Whirl.LocalScale = default;
        Whirl.ScaleTo(1, SecondsToWake).SetEase(Ease.OutCubic);
    }

    private void OnJourney(bool hasEnded)
    {
        if (hasEnded)
        {
            Shine(IsOpen && !IsWelcomed);
            return;
        }

        var player = PlayerFacade.Instance!;
        var ahead = (Transform.Position - _journey!.Transform.Position).Flat().Normalized();
        // Whoever leaps as he runs lands before it, and would run straight back.
        if (Vector3.Dot(player.Movement.Way, ahead) > TowardsIt)
            player.Movement.ForgetWay();
        if (CaveTrigger.IsPlayerInCave)
            Note(player.Transform.Position);
    }

    private void Note(Vector3 place)
    {
        // Whoever has just come to in town counts as in the cave for one more moment.
        if (!IsIn<CaveTrigger>(place, near: .1f))
            return;

        _cave = CaveLoader.CurrentSettings;
        _saved.Value = new LeftPlace
        {
            Cave = _cave?.Id ?? "",
            Difficulty = HardModeController.Level,
            X = place.X,
            Y = place.Y,
            Z = place.Z,
        };
    }

    private IEnumerator<Wait> Arrive(PlayerFacade player)
    {
        player.Control.Lock(this);
        var left = _saved.Value;
        var place = new Vector3(left.X, left.Y, left.Z);
        // A way out that works by touch would send the player home again.
        var isGood = IsIn<CaveTrigger>(place, near: .1f) && !IsIn<PortalCity>(place, near: 1.5f);
        if (!isGood && WayPointsRoot.Instance?.FirstWaypoint is { } first)
            place = first.GetSpawnPoint();
        player.Warp(place);
        player.OnPortalEnter();
        // The town must see the player go before the cave greets it.
        yield return Wait.PhysicsStep;
        TownTrigger.LeaveHubForCave();
        player.Control.Unlock(this);
        PlayerUiTriggerInteractor.Instance?.ClearAllRegistered();
        Light.Active = false;
    }
}

/// <summary>Where the player was in a cave last, as it is saved.</summary>
public sealed class LeftPlace
{
    public string Cave { get; set; } = "";
    public int Difficulty { get; set; }
    public float X { get; set; }
    public float Y { get; set; }
    public float Z { get; set; }
}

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
/// A portal in town. It opens when the player has come home, and carries him back to the very place that he has left.
/// The place is saved. After a faint in a fight, the portal leads to where the fight began.
/// </summary>
public sealed class WayBack : Component
{
    private const float SecondsToDark = .16f;
    private const float SecondsOfDark = .08f;
    private const float SecondsToLight = .3f;
    private const float SecondsToWake = .4f;

    /// <summary>
    /// Seconds between two notes of the player's place. At most this much of his way is lost when he faints or the
    /// program is killed.
    /// </summary>
    private const float SecondsBetweenNotes = 1;

    /// <summary>
    /// The cosine of the largest angle, seen from the landing place, at which the player runs into the portal.
    /// </summary>
    private const float TowardsIt = .8f;

    private IDataProperty<LeftPlace> _saved = null!;
    private TeleportController? _journey;
    private CaveLoadSettings? _cave;
    private Vector3? _seen;
    private float _untilNote;

    /// <summary>The object with everything that is there only while the portal works.</summary>
    public required GameObject Light { get; init; }

    /// <summary>The part of the light that fills the ring, from the middle.</summary>
    public required Transform Whirl { get; init; }
    public OskelSoundSourceCompatibilityWrapper? Sound { get; set; }

    /// <summary>The cave to which it leads; null while it is closed.</summary>
    public CaveLoadSettings? Cave => IsOpen ? _cave : null;

    /// <summary>
    /// True while the player is welcomed on his first return. If he ran on into the portal, it would carry him off in
    /// the middle of that.
    /// </summary>
    private static bool IsWelcomed =>
        FirstTrip.IsAhead && (Attention.IsOn(Sight.Talk) || FirstWelcome.Instance is { IsGoingOn: true });

    private bool IsOpen => _cave is { IsUnlocked: true } && _saved.Value.Difficulty == HardModeController.Level;

    public void Return()
    {
        if (!IsOpen || PlayerFacade.Instance is not { } player)
            return;

        Sound.OrNull()?.PlaySound();
        CaveLoadTrigger.CurrentCaveLevel = _cave!.CaveLevel;
        // Loading holds the player by itself, and lets him go even if it fails.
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
        // The cave notices a moment too late that the player was carried out of it. So a place is noted only at the
        // next look.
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
        // A player who keeps running while he leaps lands in front of the portal, and would run straight back into the
        // cave.
        if (Vector3.Dot(player.Movement.Way, ahead) > TowardsIt)
            player.Movement.ForgetWay();
        if (CaveTrigger.IsPlayerInCave)
            Note(player.Transform.Position);
    }

    private void Note(Vector3 place)
    {
        // A player who has just woken up in town still counts as being in the cave for a moment.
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
        // The town must notice that the player has left before the cave greets him.
        yield return Wait.PhysicsStep;
        TownTrigger.LeaveHubForCave();
        player.Control.Unlock(this);
        PlayerUiTriggerInteractor.Instance?.ClearAllRegistered();
        Light.Active = false;
    }
}

/// <summary>The player's last place in a cave, as it is saved.</summary>
public sealed class LeftPlace
{
    public string Cave { get; set; } = "";
    public int Difficulty { get; set; }
    public float X { get; set; }
    public float Y { get; set; }
    public float Z { get; set; }
}

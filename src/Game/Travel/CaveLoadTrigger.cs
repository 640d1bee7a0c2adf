using Torvik.Caves;
using Torvik.Hero;
using Torvik.Monetization;
using Torvik.States;
using Torvik.Ui;

namespace Torvik.Travel;

/// <summary>The way into a cave: a player who walks in here arrives there.</summary>
public sealed class CaveLoadTrigger : TagTrigger
{
    /// <summary>How far a player is put out of the door if he stands in it.</summary>
    private const float WayOut = 2.5f;

    private static readonly PerGame<int> Level = new();

    private TeleportToCaveTrigger _teleport = null!;

    /// <summary>The level of the cave whose door the player has gone through last.</summary>
    public static int CurrentCaveLevel
    {
        get => Level.Value;
        set => Level.Value = value;
    }

    public CaveLoadSettings? LoadSettings { get; set; }

    /// <summary>
    /// The map on which the player chooses a waypoint of the cave; null if he always starts at the first one.
    /// </summary>
    public UiAnimState? MinimapState { get; set; }

    /// <summary>Carries the player into the cave as if he had walked in.</summary>
    public void Enter()
    {
        if (LoadSettings == null)
            return;

        CurrentCaveLevel = LoadSettings.CaveLevel;
        // The key that the player held to walk in here would lead him out again there. Another key, pressed before the
        // cave is seen, counts.
        PlayerFacade.Instance?.Movement.ForgetWay();
        CaveLoader.Load(LoadSettings, _ => Run(HandleTeleport()));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _teleport = Need<TeleportToCaveTrigger>();
        _teleport.Enabled = false;
    }

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        if (IsActive && LoadSettings is { IsBuilt: true, IsUnlocked: true })
            Enter();
    }

    private IEnumerator<Wait> HandleTeleport()
    {
        yield return Wait.EndOfFrame;
        if (MinimapState != null && WayPointsRoot.Instance is { IsAnyWaypointUnlocked: true })
        {
            MinimapState.ChangeAndRegister();
        }
        else
        {
            _teleport.TeleportToFirstWaypoint();
        }
        if (Beginning.IsOver)
            AdsConfig.Instance.ShowInterstitial("cave_loaded");
        else
            Analytics.TutorialProgress.EnteredCave();
        if (MinimapState is not { IsActive: true } map)
            yield break;

        yield return Wait.Until(() => !map.IsActive);
        yield return Wait.PhysicsStep;
        // A player who has closed the map without choosing stands in the door, which only reacts to players who come
        // in.
        if (IsInside && PlayerFacade.Instance is { } player)
        {
            player.Movement.ForgetWay();
            player.Warp(player.Transform.Position + Transform.Forward * WayOut);
        }
    }
}

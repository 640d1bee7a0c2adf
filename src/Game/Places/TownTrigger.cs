using Torvik.Commentary;
using Torvik.Hero;

namespace Torvik.Places;

/// <summary>The open air of the town. Outside it, between the town and the caves, lies the hall of doors.</summary>
public sealed class TownTrigger : TagTrigger
{
    private const float SecondsBetweenParticles = 8;

    private static readonly PerGame<Crossings> OfGame = new(() => new Crossings());

    private double _nextParticle;

    /// <summary>The light under the open sky.</summary>
    public GraphicsSet Town { get; set; } = new();

    /// <summary>The light in the hall of doors.</summary>
    public GraphicsSet Hub { get; set; } = new() { Vignette = true };

    /// <summary>Dust that falls when the player steps into the mountain.</summary>
    public ParticleSystem? EnterCaveParticle { get; set; }

    public static event Action? OnEnterTown
    {
        add => OfGame.Value.EnteredTown += value;
        remove => OfGame.Value.EnteredTown -= value;
    }

    public static event Action? OnExitTown
    {
        add => OfGame.Value.LeftTown += value;
        remove => OfGame.Value.LeftTown -= value;
    }

    /// <summary>Raised when the player comes into the hall of doors.</summary>
    public static event Action? OnEnterHub
    {
        add => OfGame.Value.EnteredHub += value;
        remove => OfGame.Value.EnteredHub -= value;
    }

    /// <summary>Raised when the player leaves the hall of doors for a cave.</summary>
    public static event Action? OnExitHubToCave
    {
        add => OfGame.Value.LeftHub += value;
        remove => OfGame.Value.LeftHub -= value;
    }

    public static event Action? OnParticleSpawn
    {
        add => OfGame.Value.SpawnedParticle += value;
        remove => OfGame.Value.SpawnedParticle -= value;
    }

    /// <summary>True if enough real time has gone by since the last dust.</summary>
    public bool CanSpawnParticle => _nextParticle <= Time.RealNow;

    /// <summary>Does what entering the town does. Call it for a player who is carried there.</summary>
    public void OnPlayerEntersTown()
    {
        Town.Apply();
        SetInTown(true);
        OfGame.Value.EnterTown();
    }

    internal static void LeaveHubForCave()
    {
        OfGame.Value.LeaveHub();
        VoiceEvents.Instance?.EnterCave();
    }

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        OnPlayerEntersTown();
    }

    protected override void InternalTriggerExit(Collider collider)
    {
        base.InternalTriggerExit(collider);
        Hub.Apply();
        SetInTown(false);
        SpawnParticle();
        OfGame.Value.LeaveTown();
        VoiceEvents.Instance?.EnterHub();
    }

    private static void SetInTown(bool isInTown)
    {
        if (PlayerFacade.Instance is { } player)
            player.IsInTown = isInTown;
        TownModel.Instance?.ToggleMountain(isInTown);
    }

    private void SpawnParticle()
    {
        if (!CanSpawnParticle)
            return;

        _nextParticle = Time.RealNow + SecondsBetweenParticles;
        EnterCaveParticle.OrNull()?.Play();
        OfGame.Value.SpawnParticle();
    }

    private sealed class Crossings
    {
        public event Action? EnteredTown;
        public event Action? LeftTown;
        public event Action? EnteredHub;
        public event Action? LeftHub;
        public event Action? SpawnedParticle;

        public void EnterTown() => EnteredTown?.Invoke();

        public void LeaveTown()
        {
            LeftTown?.Invoke();
            EnteredHub?.Invoke();
        }

        public void LeaveHub() => LeftHub?.Invoke();

        public void SpawnParticle() => SpawnedParticle?.Invoke();
    }
}

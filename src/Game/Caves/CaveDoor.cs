using Oskel;
using Torvik.HardMode;

namespace Torvik.Caves;

/// <summary>
/// The door of one cave. It opens when the player comes near for the first time after the cave was unlocked, and stays
/// open from then on. Its collider is the place where the player counts as near.
/// </summary>
public sealed class CaveDoor : TagTrigger
{
    private const float OpeningTime = 1.2f;

    private readonly List<Tween> _moves = [];

    public required CaveLoadSettings Reference { get; set; }

    /// <summary>True if the door is open to everybody from the start.</summary>
    public bool IsOpenFromStart { get; set; }

    /// <summary>The leaves, each hinged at its origin.</summary>
    public GameObject[] Leaves { get; set; } = [];

    /// <summary>How far a leaf turns, in degrees; the second one turns the other way.</summary>
    public float OpenAngle { get; set; } = 105;

    /// <summary>The collider that bars the way while the door is closed.</summary>
    public Collider? Barrier { get; set; }

    /// <summary>Objects that are shown while the door is open: light, dust, the way in.</summary>
    public GameObject? OpenEffects { get; set; }

    /// <summary>The rune on a closed door, with what the door waits for.</summary>
    public GameObject? Rune { get; set; }

    /// <summary>The fire in the eyes of the door frame, for hard mode.</summary>
    public ParticleSystem? Eyes { get; set; }
    public OskelSoundSourceCompatibilityWrapper? OpeningSound { get; set; }

    public Signal OnOpening { get; } = [];

    public bool IsOpen => Reference is { IsBuilt: true, IsUnlocked: true, PlayedTimeline: true };

    /// <summary>Shows the door in its saved state.</summary>
    public void Refresh() => Show(IsOpen, seconds: 0);

    /// <summary>Opens the door while the player watches.</summary>
    public void PlayTimeline()
    {
        Reference.PlayTimeline();
        OpeningSound.OrNull()?.PlaySound();
        Show(isOpen: true, OpeningTime);
        if (KeepersWifeSingleton.InstanceExists)
        {
            var wife = KeepersWifeSingleton.Instance!;
            wife.DeactivateTriggers();
            Timer.Set.Scaled(OpeningTime, wife.ActivateTriggers);
        }
        OnOpening.Raise();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        CaveLoadSettings.OnAnyUnlocked += Refresh;
        HardModeController.OnChanged += Refresh;
        if (IsOpenFromStart && !IsOpen)
        {
            Reference.Unlock();
            Reference.PlayTimeline();
        }
        Refresh();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        CaveLoadSettings.OnAnyUnlocked -= Refresh;
        HardModeController.OnChanged -= Refresh;
    }

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        if (Reference is { IsBuilt: true, IsUnlocked: true, PlayedTimeline: false })
            PlayTimeline();
    }

    private void Show(bool isOpen, float seconds)
    {
        if (Barrier.Exists())
            Barrier.Enabled = !isOpen;
        if (OpenEffects.Exists())
            OpenEffects.Active = isOpen;
        if (Rune.Exists())
            Rune.Active = !isOpen;
        Turn(isOpen ? OpenAngle : 0, seconds);
    }

    private void Turn(float angle, float seconds)
    {
        foreach (var move in _moves)
            move.Kill();
        _moves.Clear();
        for (var index = 0; index < Leaves.Length; index++)
        {
            var leaf = Leaves[index].Transform;
            // The second leaf is the first one, turned by half a turn.
            var turn = new Vector3(0, index % 2 == 0 ? angle : 180 - angle, 0);
            if (seconds > 0)
                _moves.Add(leaf.LocalRotateTo(turn, seconds).SetEase(Ease.OutBack));
            else
                leaf.LocalAngles = turn;
        }
    }
}

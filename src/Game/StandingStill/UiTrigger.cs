using Torvik.Cameras;
using Torvik.Multiplayer;
using Torvik.Ui;

namespace Torvik.StandingStill;

/// <summary>
/// A place where the player does something by standing still: a screen opens, or a machine starts. The collider beside
/// it is the place.
/// </summary>
public class UiTrigger : TagTrigger
{
    private const float SecondsUntilActive = 0.25f;

    /// <summary>The screen that opens; null if none does.</summary>
    public UiAnimState? State { get; set; }

    public bool CanLeaveUsingJoystick { get; set; } = true;

    /// <summary>True if it forgets the player as soon as it has acted. Then it acts only once a visit.</summary>
    public bool RestartOnSelected { get; set; }

    /// <summary>The spot to which the player walks by himself; null if he stays where he is.</summary>
    public GameObject? MoveToObject { get; set; }

    /// <summary>The view while the player is busy here; null for the usual view of the player.</summary>
    public CameraState? CameraState { get; set; }

    /// <summary>A camera of this place, which is on while the player is busy here.</summary>
    public VirtualCamera? CustomCamera { get; set; }

    /// <summary>True if it acts as soon as the player enters, without waiting.</summary>
    public bool InstantSelect { get; set; }

    public bool CanSelectWhileAttacking { get; set; }

    /// <summary>
    /// True if it waits while the player looks at cards that he has just got, or while they still leap out of a chest.
    /// </summary>
    public bool WaitsForCards { get; set; }

    public Unrest RestsDuring { get; set; }

    /// <summary>Raised first when the player has entered.</summary>
    public Signal OnTriggerStart { get; } = [];

    public Signal OnTrigger { get; } = [];

    /// <summary>Raised when the player has stood still long enough.</summary>
    public Signal OnSelected { get; } = [];

    /// <summary>Raised when the player has left.</summary>
    public Signal OnExit { get; } = [];

    /// <summary>True if a player who enters now is noticed. That is not so in the first moment of its life.</summary>
    [Runtime]
    public bool CanEnter { get; private set; }

    /// <summary>
    /// Forgets the player. Call this when something carries him off from here: if his collider is switched off when it
    /// leaves, nobody is told.
    /// </summary>
    public void Forget()
    {
        Enabled = false;
        Enabled = true;
    }

    /// <summary>Called by the player's interactor when it opens this place.</summary>
    internal void OnTogglerSelected(PlayerUiTriggerInteractor toggler)
    {
        toggler.SetState(State);
        toggler.SetHideByJoystick(CanLeaveUsingJoystick);
        toggler.SetMoveTo(MoveToObject);
        toggler.SetCustomCamera(CameraState);
        if (CustomCamera.Exists())
            CustomCamera.GameObject.Active = true;
        OnSelected.Raise();
        if (RestartOnSelected)
            toggler.UnRegister(this);
    }

    internal void OnTogglerHide()
    {
        if (CustomCamera.Exists())
            CustomCamera.GameObject.Active = false;
    }

    /// <summary>
    /// A bot goes shopping too, but that must not open screens for the player here. It has a purse of its own, even
    /// where it counts as the player.
    /// </summary>
    protected override bool CanTrigger(Collider collider) =>
        base.CanTrigger(collider) && collider.GetInParents<Bot>(inactive: true) is null;

    protected override void OnEnable()
    {
        base.OnEnable();
        Later(SecondsUntilActive, TryActivate);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        CancelCalls();
        CanEnter = false;
        PlayerUiTriggerInteractor.Instance?.UnRegister(this);
    }

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        if (!CanEnter)
            return;

        OnTriggerStart.Raise();
        OnTrigger.Raise();
        if (PlayerUiTriggerInteractor.Instance is not { } toggler)
            return;

        toggler.Register(this);
        if (InstantSelect)
            toggler.Select();
    }

    protected override void InternalTriggerExit(Collider collider)
    {
        base.InternalTriggerExit(collider);
        PlayerUiTriggerInteractor.Instance?.UnRegister(this);
        OnExit.Raise();
    }

    private void TryActivate() => CanEnter = IsActive;
}

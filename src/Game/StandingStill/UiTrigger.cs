using Torvik.Cameras;
using Torvik.Multiplayer;
using Torvik.Ui;

namespace Torvik.StandingStill;

/// <summary>
/// A place where the player does something by standing still: a screen opens, a machine starts. The collider beside it is
/// the place.
/// </summary>
public class UiTrigger : TagTrigger
{
    private const float SecondsUntilActive = 0.25f;

    /// <summary>The screen that opens.</summary>
    public UiAnimState? State { get; set; }

    public bool CanLeaveUsingJoystick { get; set; } = true;

    /// <summary>Forgets the player's visit as soon as it has acted: for what happens once a visit.</summary>
    public bool RestartOnSelected { get; set; }

    /// <summary>The spot to which the player is walked.</summary>
    public GameObject? MoveToObject { get; set; }

    /// <summary>What the picture shows while the player is busy here; without it, the player as ever.</summary>
    public CameraState? CameraState { get; set; }

    /// <summary>A camera of this place, live while the player is busy here.</summary>
    public VirtualCamera? CustomCamera { get; set; }

    /// <summary>Acts when the player enters, without waiting.</summary>
    public bool InstantSelect { get; set; }

    public bool CanSelectWhileAttacking { get; set; }

    /// <summary>Takes nobody away from cards that he has just got, or that still leap out of a chest.</summary>
    public bool WaitsForCards { get; set; }

    public Unrest RestsDuring { get; set; }

    /// <summary>The player has entered; raised first.</summary>
    public Signal OnTriggerStart { get; } = [];

    public Signal OnTrigger { get; } = [];

    /// <summary>The player has stood still long enough.</summary>
    public Signal OnSelected { get; } = [];

    /// <summary>The player has left.</summary>
    public Signal OnExit { get; } = [];

    /// <summary>Whether a player who enters now is noticed: not in the first moment of its life.</summary>
    [Runtime]
    public bool CanEnter { get; private set; }

    /// <summary>
    /// Call this when something carries the player off from here: nobody tells when a collider leaves that is switched off.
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
    /// A stand-in goes shopping too, but not for the player here. It has a purse of its own, also where it counts as the player.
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

namespace Engine;

/// <summary>Something to operate with a pointer.</summary>
public abstract class Control : CanvasPart
{
    private bool _isInteractable = true;

    /// <summary>Whether it reacts. Also false in effect while a <see cref="CanvasGroup"/> above says so.</summary>
    [Authored]
    public bool IsInteractable
    {
        get => _isInteractable;
        set
        {
            if (_isInteractable == value)
                return;
            _isInteractable = value;
            InteractableChanged.Raise(value);
        }
    }

    /// <summary>Raised when it begins or stops reacting. This is the place to show it in other colours.</summary>
    public Signal<bool> InteractableChanged { get; set; } = [];

    /// <summary>How strongly it is drawn while it does not react.</summary>
    public float RestingAlpha { get; set; } = 1;

    /// <summary>Whether keys and gamepad stop at it on their way through a screen.</summary>
    public virtual bool TakesKeys => false;

    /// <summary>Called when the key for "yes" was pressed while the control was chosen.</summary>
    public virtual void Confirm() { }

    /// <summary>Called when a key along the row was pressed while the control was chosen.</summary>
    /// <param name="step">1 towards more, -1 towards less.</param>
    /// <returns>False if that means nothing here, so the neighbour is chosen.</returns>
    public virtual bool Adjust(int step) => false;

    public bool IsUsable => _isInteractable && IsReachable;

    /// <summary>
    /// True if it reaches from side to side, as a veil or a talk does. If it were moved or made smaller, it would show
    /// its edges.
    /// </summary>
    public bool IsGround =>
        Rect.LaidOut.X >= (GetInParents<SafeArea>()?.Rect ?? GetInParents<Canvas>()?.Rect)?.LaidOut.X;

    protected internal override void Enter(CanvasPainter painter, ref CanvasPose pose)
    {
        if (!_isInteractable)
            pose.Alpha *= RestingAlpha;
    }

    /// <summary>Says no to the player, as if the control did not react. For wishes that it can't fulfil.</summary>
    public void Refuse() => Canvases.Current.TellRefused(this);

    /// <summary>Tells all listeners that the player uses the control, or that it refuses him.</summary>
    private protected bool Answer()
    {
        if (IsUsable)
        {
            Canvases.Current.TellUsed(this);
            return true;
        }

        if (IsReachable)
            Canvases.Current.TellRefused(this);
        return false;
    }

    /// <summary>True if its screen is in use, whether or not the control itself reacts.</summary>
    private bool IsReachable
    {
        get
        {
            if (!IsActive)
                return false;
            for (var node = GameObject; node is not null; node = node.Parent)
                if (node.Get<CanvasGroup>() is { IsActive: true } group)
                {
                    if (!group.IsInteractable)
                        return false;
                    if (group.IgnoresParents)
                        return true;
                }

            return true;
        }
    }
}

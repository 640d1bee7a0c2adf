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

    /// <summary>The place to show it in other colours.</summary>
    public Signal<bool> InteractableChanged { get; set; } = [];

    public bool IsUsable => _isInteractable && IsReachable;

    /// <summary>Its screen is in use, whether or not the control itself reacts.</summary>
    private protected bool IsReachable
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

namespace Torvik.Ui;

/// <summary>A button that costs something. A player who can't pay gets another answer.</summary>
public abstract class PayButton : UIButton
{
    private static readonly Color CantAffordColor = new(1, 0.55f, 0.45f, 1);

    /// <summary>
    /// The shade for a button that the player can't afford: red letters can only be read on a darker ground.
    /// </summary>
    private static readonly Color CantAffordShade = new(0.55f, 0.55f, 0.62f, 1);

    private Action? _onClicked;

    /// <summary>The price or caption; red if the player can't afford it.</summary>
    public required Label Label { get; init; }

    public abstract bool CanAfford { get; }

    public new bool Enabled
    {
        set => Button.IsInteractable = value;
    }

    /// <summary>Whether the object itself is active.</summary>
    public new bool IsActive => GameObject.Active;

    public void SetActive(bool active) => GameObject.Active = active;

    /// <summary>Adds a function that is called before the payment.</summary>
    public void AddListener(Action callback) => _onClicked += callback;

    public void RemoveListener(Action callback) => _onClicked -= callback;

    /// <summary>Redraws the button. Call it after anything that changes what the player can afford.</summary>
    public virtual void Redraw()
    {
        Tint();
        Enabled = CanAfford;
    }

    protected override void OnEnable() => Redraw();

    protected override void OnClicked()
    {
        if (!CanAfford)
        {
            OnCantAffordClick();
            return;
        }

        DataSaveManager.Instance.Together(() =>
        {
            _onClicked?.Invoke();
            Process();
        });
    }

    protected void Tint()
    {
        Label.Color = CanAfford ? Color.White : CantAffordColor;
        if (Get<Image>() is { } ground)
            ground.Color = CanAfford ? Color.White : CantAffordShade;
    }

    protected virtual void OnCantAffordClick() { }

    /// <summary>Pays, and gives the thing that was paid for.</summary>
    protected abstract void Process();
}

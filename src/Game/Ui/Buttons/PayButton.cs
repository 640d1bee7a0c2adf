namespace Torvik.Ui;

/// <summary>A button that costs something. Whoever can't pay gets another answer.</summary>
public abstract class PayButton : UIButton
{
    private static readonly Color CantAffordColor = new(1, 0.55f, 0.45f, 1);

    /// <summary>Red letters are read on a darker ground only.</summary>
    private static readonly Color CantAffordShade = new(0.55f, 0.55f, 0.62f, 1);

    private Action? _onClicked;

    /// <summary>The price or caption: red for whoever can't afford it.</summary>
    public required Label Label { get; init; }

    public abstract bool CanAfford { get; }

    public new bool Enabled
    {
        set => Button.IsInteractable = value;
    }

    /// <summary>The object's own switch.</summary>
    public new bool IsActive => GameObject.Active;

    public void SetActive(bool active) => GameObject.Active = active;

    /// <summary>Called before the payment.</summary>
    public void AddListener(Action callback) => _onClicked += callback;

    public void RemoveListener(Action callback) => _onClicked -= callback;

    /// <summary>After anything that changes what the player can afford.</summary>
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

    /// <summary>Pays and gives what was paid for.</summary>
    protected abstract void Process();
}

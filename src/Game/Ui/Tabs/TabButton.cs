namespace Torvik.Ui;

/// <summary>The tongue of a page.</summary>
public sealed class TabButton : UIButton
{
    /// <summary>Seen while its page is open.</summary>
    public required GameObject OnObject { get; init; }
    public required GameObject OffObject { get; init; }

    public event Action<TabButton>? TabClicked;

    /// <summary>Its place among the tabs.</summary>
    [Runtime]
    public int Index { get; internal set; }

    public void DrawOn() => Draw(true);

    public void DrawOff() => Draw(false);

    protected override void OnClicked()
    {
        base.OnClicked();
        TabClicked?.Invoke(this);
        DrawOn();
    }

    private void Draw(bool isOn)
    {
        OnObject.Active = isOn;
        OffObject.Active = !isOn;
    }
}

namespace Torvik.Ui;

/// <summary>The button of a tab.</summary>
public sealed class TabButton : UIButton
{
    /// <summary>The look while its page is open, and the look while it isn't.</summary>
    public required GameObject OnObject { get; init; }
    public required GameObject OffObject { get; init; }

    public event Action<TabButton>? TabClicked;

    /// <summary>The place of the tab among all.</summary>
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

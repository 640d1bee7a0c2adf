namespace Torvik.Ui;

/// <summary>A page behind a tab. It is active only while it is open.</summary>
public sealed class TabContent : Component
{
    public void Show() => GameObject.Active = true;

    public void Hide() => GameObject.Active = false;
}

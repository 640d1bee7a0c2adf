namespace Torvik.Ui;

/// <summary>Shows one page of several. At first it is the first one.</summary>
public sealed class TabRoot : Component
{
    public List<TabLink> Links { get; init; } = [];

    [Runtime]
    public TabLink? CurrentLink { get; private set; }

    /// <summary>Raised with the page that has opened.</summary>
    public event Action<TabLink>? Changed;

    public void ChangeTab(TabLink link)
    {
        CurrentLink?.UnSelect();
        CurrentLink = link;
        link.Select();
        Changed?.Invoke(link);
    }

    /// <param name="step">1 opens the next page, -1 the last one. Beyond the ends nothing happens.</param>
    public void Turn(int step)
    {
        var next = CurrentLink is { } link ? link.Button.Index + step : 0;
        if (next >= 0 && next < Links.Count)
            ChangeTab(Links[next]);
    }

    public void UnSelectAll()
    {
        foreach (var link in Links)
            link.UnSelect();
    }

    protected override void OnCreate()
    {
        for (var i = 0; i < Links.Count; i++)
        {
            Links[i].Button.Index = i;
            Links[i].Button.TabClicked += OnTabClicked;
        }

        UnSelectAll();
        if (Links.Count > 0)
            ChangeTab(Links[0]);
    }

    protected override void OnDestroy()
    {
        foreach (var link in Links)
            link.Button.TabClicked -= OnTabClicked;
    }

    private void OnTabClicked(TabButton button) => ChangeTab(Links[button.Index]);
}

/// <summary>A tab and the page that it opens.</summary>
public sealed record TabLink(TabButton Button, TabContent Content)
{
    public void Select()
    {
        Button.DrawOn();
        Content.Show();
    }

    public void UnSelect()
    {
        Button.DrawOff();
        Content.Hide();
    }
}

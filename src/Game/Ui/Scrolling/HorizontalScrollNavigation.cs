namespace Torvik.Ui;

/// <summary>Arrows beside pages or cards. Each is shown only while there is something on its side.</summary>
public sealed class HorizontalScrollNavigation : Component
{
    public required Button PrevButton { get; init; }
    public required Button NextButton { get; init; }
    public required ScrollRectHelper HorizontalScroll { get; init; }

    protected override void OnCreate()
    {
        PrevButton.Clicked.Add(HorizontalScroll.PreviousScreen);
        NextButton.Clicked.Add(HorizontalScroll.NextScreen);
    }

    protected override void OnEnable() => Refresh();

    // Pages come and go, so it looks in each frame.
    protected override void OnFrame() => Refresh();

    private void Refresh()
    {
        PrevButton.GameObject.Active = HorizontalScroll.CanGoPrevScreen;
        NextButton.GameObject.Active = HorizontalScroll.CanGoNextScreen;
    }
}

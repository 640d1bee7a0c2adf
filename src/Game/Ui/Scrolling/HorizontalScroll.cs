namespace Torvik.Ui;

/// <summary>
/// Cards or offers side by side, several of them in sight. The chosen one is in the middle, as far as possible. They
/// may also be one below the other: <c>IsHorizontal = false, IsVertical = true</c>.
/// </summary>
public sealed class HorizontalScroll : ScrollRectHelper
{
    private const float SecondsBeforeLast = .4f;

    public HorizontalScroll() => (IsHorizontal, IsVertical) = (true, false);

    /// <summary>True if it scrolls to the last one whenever it is opened.</summary>
    public bool SelectLastOnEnable { get; init; }

    /// <summary>The number of pages that are there now.</summary>
    public override int PagesCount
    {
        get
        {
            var count = 0;
            for (var i = 0; i < Items.Count; i++)
                if (Items[i].GameObject.Active)
                    count++;
            return count;
        }
    }

    private IReadOnlyList<Transform> Items => Content.Transform.Children;

    protected override float PlaceOf(int page)
    {
        for (var i = 0; i < Items.Count; i++)
            if (Items[i].GameObject is { Active: true } item && page-- == 0)
                return IsHorizontal ? GetMiddle(item).X : GetMiddle(item).Y;
        return 0;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (!SelectLastOnEnable)
            return;

        SetPage(0);
        Later(SecondsBeforeLast, () => LerpToPage(PagesCount - 1), real: true);
    }
}

using Torvik.Economy;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>The pieces of many screens: pages behind tabs, long lists, prices and marks.</summary>
public static class ScreenPieces
{
    /// <summary>Canvas units between the rows of a long list.</summary>
    public const float RowGap = 6;

    private const float TabWidth = 150;
    private const float ArrowSize = 40;
    private const float DotSize = 26;

    /// <summary>A window with a tongue for each page at its upper edge. The first page is open.</summary>
    /// <param name="pages">The text keys of the tabs, and the pages behind them.</param>
    public static GameObject Tabs(params (string Title, GameObject Page)[] pages)
    {
        var tongues = Row(8).Across(1).TopBar(52, (26, 0, 26, 0));
        var body = Image(Panels.Window).Fill((0, 48, 0, 0));
        var root = new TabRoot();
        foreach (var (title, page) in pages)
        {
            var tongue = Tongue(title);
            tongues.Add(tongue);
            body.Add(page.With(new TabContent()));
            root.Links.Add(new TabLink(tongue.Need<TabButton>(), page.Need<TabContent>()));
        }

        return Box()[tongues, body].With(root).With(new SwipeHandler { Swiped = { root.Turn } });
    }

    /// <summary>
    /// A list of any length, as only the rows in sight exist. Tell <paramref name="list"/> how many there are:
    /// <c>list.Refresh(count)</c>.
    /// </summary>
    /// <param name="rowHeight">The height of a row in canvas units.</param>
    /// <param name="makeRow">Makes an empty row.</param>
    /// <param name="fill">Writes the item with that number into a row.</param>
    /// <param name="list">The list, which wants to hear of changes.</param>
    public static GameObject LongList(
        float rowHeight,
        Func<GameObject> makeRow,
        Action<GameObject, int> fill,
        out VirtualList list
    )
    {
        var whole = Form.ScrollWithBar(Box());
        list = new VirtualList
        {
            MakeRow = makeRow,
            Bind = fill,
            RowHeight = _ => rowHeight,
            Gap = RowGap,
        };
        whole.GetInChildren<Scroll>()!.GameObject.Add(list);
        return whole;
    }

    /// <summary>The same for rows that are drawn from their items.</summary>
    /// <param name="rowHeight">The height of an item's row, in canvas units.</param>
    /// <param name="draw">Makes the content of a row, which it fills.</param>
    /// <param name="list">The list, which wants to hear the items.</param>
    public static GameObject DrawnList<T>(Func<T, float> rowHeight, Func<T, GameObject> draw, out DrawnRows<T> list)
    {
        var rows = new DrawnRows<T> { Draw = draw };
        var whole = LongList(0, static () => Box(), rows.Fill, out var all);
        all.RowHeight = index => rowHeight(rows.Items[index]);
        rows.List = all;
        list = rows;
        return whole;
    }

    /// <summary>
    /// Pages to leaf through: by a drag, by the wheel, by the arrows at its sides or by the dots below it.
    /// </summary>
    public static GameObject Carousel(params GameObject[] pages)
    {
        // Pages that go aside fade and shrink.
        var leaves = pages
            .Select(page =>
                Box()
                    .With<CanvasGroup>()[page]
                    .With(new ScrollFadeItemHelper { StartValue = .3f })
                    .With(new ScrollScaleItemHelper { StartValue = new(.85f) })
            )
            .ToArray();
        var content = Box()[leaves];
        var back = ArrowButton("left", Palette.Navy, ArrowSize).At(At.Left);
        var on = ArrowButton("right", Palette.Navy, ArrowSize).At(At.Right);
        var scroll = new ScrollSnapRect
        {
            Content = content,
            Pages = [.. leaves.Select(static leaf => leaf.Need<CanvasGroup>())],
            IsHorizontal = true,
            IsVertical = false,
            PrevButton = back.Need<Button>(),
            NextButton = on.Need<Button>(),
        };
        for (var i = 0; i < leaves.Length; i++)
            (leaves[i].Rect.AnchorMin, leaves[i].Rect.AnchorMax) = (
                new Vector2(i / (float)leaves.Length, 0),
                new Vector2((i + 1) / (float)leaves.Length, 1)
            );
        // The content is as many windows wide as there are pages, and is moved by its first edge.
        (content.Rect.AnchorMax, content.Rect.Pivot) = (new Vector2(leaves.Length, 1), new Vector2(0, 1));
        return Box()[
            Box().Fill((0, 0, 0, DotSize + 6))[
                Box().Fill((ArrowSize + 8, 0, ArrowSize + 8, 0)).With<Mask>().With(scroll)[content],
                back,
                on
            ],
            PageDots(scroll).At(At.Bottom)
        ];
    }

    /// <summary>A dot for each page or card, which leads there.</summary>
    public static GameObject PageDots(ScrollRectHelper scroll) =>
        Row(2).FitContent().With(new ScrollDotHelper { ScrollHelper = scroll, DotOrigin = PageDot });

    /// <summary>
    /// Arrows at the sides of a place, to lay over pages or cards. At the end of the pages there is no arrow.
    /// </summary>
    public static GameObject PageArrows(ScrollRectHelper scroll)
    {
        var back = ArrowButton("left", Palette.Navy, ArrowSize).At(At.Left);
        var on = ArrowButton("right", Palette.Navy, ArrowSize).At(At.Right);
        return Box()[back, on]
            .With(
                new HorizontalScrollNavigation
                {
                    HorizontalScroll = scroll,
                    PrevButton = back.Need<Button>(),
                    NextButton = on.Need<Button>(),
                }
            );
    }

    private static GameObject PageDot(ScrollRectHelper scroll, int page)
    {
        var dot = Icon(Panels.Disc, DotSize * 0.68f).At(At.Center);
        return Box()
            .Size(DotSize)
            .OnClick(null)[dot]
            .With(
                new ScrollSnapButton
                {
                    ScrollSnapRect = scroll,
                    Page = page,
                    Dot = dot.Need<Image>(),
                    Focused = Palette.Gold,
                    Resting = Palette.TextDim,
                }
            );
    }

    /// <summary>
    /// A button that takes its price when it is clicked, then calls. It tells players who have too little.
    /// </summary>
    public static GameObject PriceButton(CurrencyNode currency, IntRemoteValue price, Action bought)
    {
        var label = Text("", TextStyles.ButtonSmall);
        var button = new CurrencyButton
        {
            CurrencyNode = currency,
            DefaultPrice = price,
            Label = label.Need<Label>(),
        };
        button.OnSuccess.Add(bought);
        return Image(Panels.Button(Palette.Green)).Size(150, 50).OnClick(null)[label.Fill((8, 2, 8, 8))].With(button);
    }

    /// <summary>Lets a bar show for a moment what it has lost.</summary>
    /// <param name="bar">The bar, made by <see cref="Kits.Ui.Bar"/>.</param>
    public static GameObject WithTrail(this GameObject bar, out SimpleProgressBar fill)
    {
        var front = bar.Find("Amount")!.Need<Image>();
        var trail = Image(Panels.Bar(Palette.Lost)).Fill().Tune<Image>(image => image.Amount = front.Amount);
        fill = new SimpleProgressBar { FillTargetImage = front, FillImage = trail.Need<Image>() };
        bar.Add(trail);
        trail.Transform.Index = 0;
        return bar.With(fill);
    }

    /// <summary>Hangs a beating dot on a corner, seen while <paramref name="mark"/> is active.</summary>
    public static GameObject WithNews(this GameObject node, out GameObject mark)
    {
        var dot = Badge("!", Palette.Red).Size(26, 26).At(At.Center);
        mark = Box().Named("News").Size(26, 26).At(At.TopRight, -8, -8)[dot].With(new RedDot { Content = dot });
        return node[mark];
    }

    private static GameObject Tongue(string title)
    {
        var on = Image(Panels.Tab(Palette.TabOn)).Fill()[Localized(title, TextStyles.ButtonSmall).Fill((10, 0, 10, 4))];
        var off = Image(Panels.Tab(Palette.TabOff)).Fill((0, 6, 0, 0))[
            Localized(title, TextStyles.TabOff).Fill((10, 0, 10, 4))
        ];
        return Box().Size(TabWidth, 52).OnClick(null)[on, off].With(new TabButton { OnObject = on, OffObject = off });
    }
}

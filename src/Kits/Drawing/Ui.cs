namespace Kits;

/// <summary>
/// The words that screens are written with. Each makes an object. Its children follow in brackets, and
/// <see cref="Placement"/> gives it its place: <c>Ui.Image(Panels.Window)[Ui.Text("Shop", TextStyles.Title).At(At.Top,
/// 0, 12)].Fill(40)</c>.
/// </summary>
public static class Ui
{
    /// <summary>The root of a screen.</summary>
    /// <param name="name">The name of the object.</param>
    /// <param name="order">The canvas's order. Those with higher numbers lie over the others.</param>
    /// <param name="narrowest">The least width of the screen in canvas units.</param>
    public static GameObject Canvas(string name, int order = 0, float narrowest = 1280) =>
        new(name)
        {
            new Canvas { Order = order, Reference = new Vector2(narrowest, 720) },
        };

    /// <summary>
    /// An object that holds others and shows nothing itself. It fills its parent unless it is placed.
    /// </summary>
    public static GameObject Box() => new GameObject("Box").Fill();

    /// <summary>An empty object that takes room in a row or column.</summary>
    public static GameObject Space(float size = 0) => new GameObject("Space").Size(size);

    public static GameObject Image(Sprite sprite, Color? color = null) =>
        new GameObject(sprite.Name).With<Image>(image =>
        {
            image.Sprite = sprite;
            image.Color = color ?? Color.White;
        });

    /// <summary>Light and decoration that the pointer goes through.</summary>
    public static GameObject Light(Sprite sprite, float size, Color color) =>
        Image(sprite, color).Size(size).Tune<Image>(image => image.TakesPointer = false);

    public static GameObject Icon(Sprite icon, float size) =>
        Image(icon).Size(size).Tune<Image>(image => image.TakesPointer = false);

    public static GameObject Icon(string name, float size) => Icon(Icons.Get(name), size);

    /// <summary>A plain colour. With a second one, the first changes into it from top to bottom.</summary>
    public static GameObject Plain(Color color, Color? below = null) =>
        new GameObject("Plain").With<Image>(image =>
        {
            image.Color = color;
            image.ColorBelow = below;
        });

    public static GameObject Text(string text, TextStyle style, TextAlign align = TextAlign.Center) =>
        new GameObject("Text").With<Label>(label =>
        {
            label.Text = text;
            label.Style = style;
            label.Align = align;
        });

    /// <summary>A text of several lines. It is as high as it needs to be.</summary>
    public static GameObject Paragraph(string text, TextStyle style, float width, TextAlign align = TextAlign.Left) =>
        Text(text, style, align).AtLeast(width).Tune<Label>(label => label.IsWrapping = true);

    public static GameObject Row(float gap = 8, Insets padding = default, float along = 0) =>
        Line(Flow.Row, gap, padding, along);

    public static GameObject Column(float gap = 8, Insets padding = default, float along = 0) =>
        Line(Flow.Column, gap, padding, along);

    public static GameObject Grid(
        float cellWidth,
        float cellHeight,
        float gap = 10,
        Insets padding = default,
        int columns = 0
    ) =>
        new GameObject("Grid").With<Group>(group =>
        {
            group.Flow = Flow.Grid;
            group.Cell = new Vector2(cellWidth, cellHeight);
            group.Gap = gap;
            group.Padding = padding;
            group.Columns = columns;
        });

    /// <summary>Makes the children of a row or column fill it across.</summary>
    public static GameObject Stretch(this GameObject group) => group.Tune<Group>(part => part.IsStretching = true);

    /// <summary>Places the children of a row or column across it: 0 is left or top, 1 is right or bottom.</summary>
    public static GameObject Across(this GameObject group, float place) =>
        group.Tune<Group>(part => part.Across = place);

    public static GameObject Button(string text, Color color, Action? click = null, TextStyle? style = null) =>
        Image(Panels.Button(color)).Size(140, 56).OnClick(click)[
            Text(text, style ?? TextStyles.Button).Fill((10, 2, 10, 8))
        ];

    public static GameObject IconButton(string icon, Color color, float size, Action? click = null) =>
        Image(Panels.Button(color)).Size(size).OnClick(click)[Icon(icon, size * 0.62f).At(At.Center, 0, 3)];

    public static GameObject RoundButton(string icon, Color color, float size, Action? click = null) =>
        Image(Panels.Round(color)).Size(size).OnClick(click)[Icon(icon, size * 0.6f).At(At.Center, 0, 1)];

    /// <summary>A button that says what it costs.</summary>
    public static GameObject PriceButton(string icon, string price, Color color, Action? click = null) =>
        Image(Panels.Button(color)).Size(140, 46).OnClick(click)[
            Row(4, (8, 0, 8, 6), along: 0.5f).Fill()[Icon(icon, 26), Text(price, TextStyles.ButtonSmall)]
        ];

    /// <summary>Makes any object a button. If it is one already, it does this as well.</summary>
    public static GameObject OnClick(this GameObject node, Action? click)
    {
        // An object gets only one button. With two, keys would press only the first.
        var button = node.Get<Button>() ?? node.Add<Button>();
        if (click != null)
            button.Clicked.Add(click);
        return node;
    }

    public static GameObject Bar(Color color, float amount, string? text = null, TextStyle? style = null) =>
        Image(Panels.Track)[
            Image(Panels.Bar(color)).Named("Amount").Fill().Tune<Image>(image => image.Amount = amount),
            text == null ? null : Text(text, style ?? TextStyles.NumberSmall).Fill()
        ];

    public static GameObject Badge(string text, Color color, TextStyle? style = null) =>
        Image(Panels.Badge(color)).Size(34, 26)[Text(text, style ?? TextStyles.Tiny).Fill((4, 0, 4, 0))];

    /// <summary>The shade over a round button that cools down, from all (1) to none (0).</summary>
    public static GameObject CoolDown(float size, float amount) =>
        Light(Panels.Disc, size, Palette.Veil).Tune<Image>(image => (image.Fill, image.Amount) = (Fill.Radial, amount));

    /// <summary>A window onto content that is higher than itself.</summary>
    public static GameObject Scroll(GameObject content) =>
        new GameObject("Scroll")
        {
            content.TopBar(0).FitContent(),
            new Mask(),
            new Scroll { Content = content },
        };

    /// <summary>Changes a component that the object already has.</summary>
    public static GameObject Tune<T>(this GameObject node, Action<T> set)
        where T : class
    {
        set(node.Need<T>());
        return node;
    }

    private static GameObject Line(Flow flow, float gap, Insets padding, float along) =>
        new GameObject(flow.ToString()).With<Group>(group =>
        {
            group.Flow = flow;
            group.Gap = gap;
            group.Padding = padding;
            group.Along = along;
        });
}

/*
 * Builds the bars, badges and tick lines of the fighters, and offers them as pools that refer to
 * the builder methods. Player, Enemy, Spawner and Boss all go through Build, where the BarParents
 * value settles the differences between them. Build first makes the loose parts, then hands them
 * to one HealthBar, and last puts the components on the root or the track. The digger's bar leads
 * back to the pools at the top, since its lines come from ShortLines and LongLines.
 */
using Torvik.Combat;
using Torvik.DevTools;
using Torvik.Localization;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.DevTools.MainLog;

namespace Torvik.Content;

/// <summary>The bars over everybody who can be hurt.</summary>
[Content]
public static class HealthBars
{
    /// <summary>
    /// The shine in Fill runs from this strength down to 0.1, on a strip that ends 6 short of the
    /// bar on both sides.
    /// </summary>
    private static readonly Color Gloss = Color.White.WithAlpha(0.42f);
    private static readonly Color Line = Palette.Ink.WithAlpha(0.55f);
    /// <summary>
    /// The size of the icon row: four icons of 24 with gaps of 2 take 102, so a full row is wider
    /// than an enemy's bar of 64.
    /// </summary>
    private const int MostEffects = 4;
    private const float EffectSize = 24;

    /// <summary>
    /// The pool gets the method itself, not a finished bar, so a change in the builder reaches the
    /// bars that are made from it. The pools below work the same way.
    /// </summary>
    public static PoolData PlayerBars => Assets.Asset<PoolData>(pool => pool.Reference = Player);
    public static PoolData EnemyBars => Assets.Asset<PoolData>(pool => pool.Reference = Enemy);
    public static PoolData BossBars => Assets.Asset<PoolData>(pool => pool.Reference = Boss);
    public static PoolData SpawnerBars => Assets.Asset<PoolData>(pool => pool.Reference = Spawner);
    public static PoolData LevelBadges => Assets.Asset<PoolData>(pool => pool.Reference = EnemyLevel);
    public static PoolData ShortLines => Assets.Asset<PoolData>(pool => pool.Reference = ShortLine);
    public static PoolData LongLines => Assets.Asset<PoolData>(pool => pool.Reference = LongLine);

    /// <summary>The bar over the digger: with lines, and a heart that beats when little is left.</summary>
    public static GameObject Player() => Build("Player Health Bar", new(118, 17), Palette.Health, BarParents.Player);

    /// <summary>
    /// Size and colour are those of the spawner's bar; the name and the BarParents value are what
    /// differs.
    /// </summary>
    public static GameObject Enemy() => Build("Enemy Health Bar", new(64, 9), Palette.Danger, BarParents.Enemy);

    /// <summary>The bar over a house that enemies come out of.</summary>
    public static GameObject Spawner() => Build("Spawner Health Bar", new(64, 9), Palette.Danger, BarParents.Spawner);

    /// <summary>The bar of a boss. It hangs at the top of the screen under <see cref="GlobalHealthBarView"/>.</summary>
    public static GameObject Boss()
    {
        // The size must match the boss column in GameHud.Build. The gap there is 42, and the name
        // takes 38 of it: 34 for its height and 4 between name and bar.
        var bar = Build("Boss Health Bar", new(460, 26), Palette.Crimson, BarParents.Boss);
        // The same height for every script: those of the East have taller lines, which would reach into the bar.
        var name = Text("", TextStyles.Heading).With<LocalizationRichTextLabel>().Size(560, 34).At(At.Top, 0, -38);
        bar.Add(name);
        bar.Add(new HealthBarName { NameText = name.Need<LocalizationRichTextLabel>() });
        return bar;
    }

    /// <summary>The level over each of the staff in a match, in the colour of his side.</summary>
    [Unseen]
    public static GameObject EnemyLevel() => Badge("Enemy Level", 24, TextStyles.Tiny);

    /// <summary>
    /// Wires a number and a round ground into a LevelWorldSpaceUIElement. The box is 4 larger than
    /// the disc, so a badge of 24 fills 28 and keeps a margin of 2 all round.
    /// </summary>
    internal static GameObject Badge(string name, float size, TextStyle style)
    {
        var text = Text("", style);
        var ground = Image(Panels.Disc).Size(size).At(At.Center);
        var badge = Box().Size(size + 4).Named(name)[Box().Fill()[ground, text.Fill()]];
        badge.Add(new CanvasGroup { TakesPointer = false });
        badge.Add(new DynamicUiElement());
        badge.Add(new LevelWorldSpaceUIElement { LevelText = text.Need<Label>(), Background = ground.Need<Image>() });
        return badge;
    }

    [Unseen]
    public static GameObject ShortLine() => Tick("Short Line", 5);

    [Unseen]
    public static GameObject LongLine() => Tick("Long Line", 9);

    /// <summary>
    /// Short and long lines differ in height alone; both let the pointer through.
    /// </summary>
    private static GameObject Tick(string name, float height)
    {
        var line = Plain(Line).Size(1.5f, height).Named(name).Tune<Image>(image => image.TakesPointer = false);
        // The line is placed by one end and not by its middle, so lines of 5 and of 9 start from
        // the same edge.
        line.Rect.Pivot = new(0.5f, 1);
        return line;
    }

    /// <summary>
    /// Parts are made before the HealthBar that refers to them, and parent is used twice: it picks
    /// the variant here and goes on to HealthLogger.
    /// </summary>
    private static GameObject Build(string name, Vector2 size, Color color, BarParents parent)
    {
        var (isPlayer, hasName) = (parent == BarParents.Player, parent == BarParents.Boss);
        // Trail and fill start at the same size. The trail comes first among the children of the
        // track, so the health lies over it and the trail shows where the health has gone.
        var trail = Fill(Palette.Lost, size);
        var fill = Fill(color, size);
        // The text may reach 2 beyond the bar above and below, since a bar of 9 is too low for it:
        // it gets 13.
        var value = Text("", isPlayer ? TextStyles.Small : TextStyles.Tiny).Fill((0, -2, 0, -2));
        var level = Text("", TextStyles.Tiny).Fill();
        var badge = Image(Panels.Badge(Palette.Navy)).Size(26, 24).At(At.Left, -17)[level];
        var overlay = Image(Panels.Bar(Color.White))
            .Fill()
            .Named("Overlay")
            .Tune<Image>(static image => image.TakesPointer = false);
        // Needs the finished overlay, because the manager made in there keeps its image.
        var effects = Effects(hasName, overlay, out var effectManager);
        var frame = Icon(Panels.Selection, 0).Fill(-2).Named("Highlight");
        var track = Image(Panels.Track)
            .Size(size.X, size.Y)
            .At(At.Center)
            .Tune<Image>(image => image.TakesPointer = false)[trail, fill, overlay];
        // The lines go in before the number does, so the number stays on top. With 2 off above and
        // below, 13 of the digger's 17 remain, enough for the long line of 9.
        if (isPlayer)
            track.Add(
                new GameObject("Lines")
                {
                    new LinesPanelScript { ShortLinePool = ShortLines, LongLinePool = LongLines },
                }.Fill((0, 2, 0, 2))
            );

        // FillImage is the first child of the fill, the coloured picture; the shine is the second.
        // Changing their order in Fill would hand over the shine instead.
        var bar = new HealthBar
        {
            HpBar = new RectProgressBar { FillImage = fill.Rect },
            AnimatedHpBar = new RectProgressBar { FillImage = trail.Rect },
            FillImage = fill.First().Need<Image>(),
            ValueText = value.Need<Label>(),
            LevelText = level.Need<Label>(),
            IconContainer = badge,
            UnderLevel = isPlayer || hasName ? 0 : 12,
            Highlighter = new HealthBarSelectorHighlighter { Highlighter = frame },
            EffectManager = effectManager,
        };
        track.Add(bar.HpBar);
        // The second progress bar sits on an object of its own, apart from the one on the track.
        track.Add(new GameObject("Trail") { bar.AnimatedHpBar }.Fill());
        var root = new GameObject(name)
        {
            new CanvasGroup { TakesPointer = false },
            new DynamicUiElement(),
        }.Size(size.X, size.Y)[new GameObject("Bar").Fill()[track[value], frame, badge, effects]];
        root.Add(new WorldSpaceUIElement());
        root.Add(bar);
        // The highlighter and the effect manager have so far been mere references in the bar; here
        // they become parts of the root.
        root.Add(bar.Highlighter);
        root.Add(bar.EffectManager);
        root.Add(new HealthLogger { Parent = parent });
        // Enemies, spawners and bosses are finished here. What follows is for the digger alone.
        if (!isPlayer)
            return root;
        root.Add(new ScalingHealthBarScript());
        track.Add(new HealthBarPulsate { HealthBar = bar });
        return root;
    }

    /// <summary>A row of icons above the left end, or below it where a name stands above.</summary>
    private static GameObject Effects(bool hasName, GameObject overlay, out UIEffectHealthBarManager manager)
    {
        // The array and the row hold the same icons, so whatever the manager does to an image
        // shows in the row.
        var icons = new Image[MostEffects];
        // Offsets count inwards from the chosen edge, so -27 puts the row outside the bar: 24 for
        // the icon and 3 for the gap.
        var row = Row(gap: 2).At(hasName ? At.BottomLeft : At.TopLeft, 0, -EffectSize - 3);
        for (var i = 0; i < icons.Length; i++)
        {
            var icon = Icon("star", EffectSize);
            icons[i] = icon.Need<Image>();
            row.Add(icon);
        }
        manager = new UIEffectHealthBarManager { EffectIcons = icons, HealthBarOverlay = overlay.Need<Image>() };
        return row;
    }

    /// <summary>The colour is cut off by a window as wide as the health, so the round end on the left stays.</summary>
    private static GameObject Fill(Color color, Vector2 size) =>
        new GameObject("Fill") { new Mask { Insets = (0, -2, 0, -2) } }
            .Size(size.X, size.Y)
            .At(At.Left)[
            Image(Panels.Bar(Color.White), color)
                .Size(size.X, size.Y)
                .At(At.Left)
                .Tune<Image>(image => image.TakesPointer = false),
            Plain(Gloss, Gloss.WithAlpha(0.1f))
                .Size(size.X - 12, size.Y * 0.4f)
                .At(At.TopLeft, 6, 3)
                .Tune<Image>(image => image.TakesPointer = false)
        ];
}

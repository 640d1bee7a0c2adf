/*
 * Lays out the game's controls in six tiles, so that their looks and answers can be tried in one
 * place. Each tile is a titled column whose rows mostly come from Pair or Both, and Rest shows a
 * control in its disabled state. Most values are samples, but the language row changes the
 * language of the whole game, and the coin button pays into the real match purse. The openers call
 * the game's own notices, popups and waiting screen.
 */
using Orlith.Localization;
using Torvik.Content.Economy;
using Torvik.Economy;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;
using static Torvik.Content.ScreenPieces;

namespace Torvik.Content;

/// <summary>Everything that can be operated, in each of its states, and its answers.</summary>
internal static class ControlsPage
{
    private const float TileWidth = 372;
    private const float TileHeight = 340;
    /// <summary>
    /// Two of these fit side by side: the tile's 372 less its side margins of 32 and the gap of 12
    /// leaves 164 for each.
    /// </summary>
    private const float ControlWidth = 162;

    public static GameObject Build() =>
        Form.ScrollWithBar(
                Grid(TileWidth, TileHeight, 14, (4, 4, 4, 4)).With<FittingCells>()[
                    Settings(),
                    Values(),
                    Buttons(),
                    Amounts(),
                    Windows(),
                    Pages()
                ]
            )
            .Fill(14);

    /// <summary>The first row lets the whole gallery speak the next language.</summary>
    private static GameObject Settings()
    {
        var language = SettingRows.Value();
        var quality = SettingRows.ValueWithMarks(4, out var name, out var marks);
        // The text and the marks are set apart from each other: two of four stay bright and the
        // rest are dimmed. Change both together.
        name.Text = "2 / 4";
        foreach (var mark in marks.Skip(2))
            mark.Color = Color.Black.WithAlpha(0.4f);
        return Tile(
            "Settings",
            SettingRows
                .Choice("language", "speech", language, SpeakNext)
                .With(new SpokenLanguage { Label = language.Need<Label>() }),
            SettingRows.Choice("quality", "star", quality, static () => { }),
            SettingRows.Switch("sound", "sound_on").Tune<Toggle>(static toggle => toggle.SetSilently(true)),
            Rest(SettingRows.Switch("voices", "helmet"))
        );
    }

    private static GameObject Values() =>
        Tile(
            "Values",
            Both(Form.Toggle(isOn: true), Form.Toggle(isOn: false)),
            Both(Rest(Form.Toggle(isOn: true)), Rest(Form.Toggle(isOn: false))),
            Both(Form.Slider(ControlWidth, 0.6f), Rest(Form.Slider(ControlWidth, 0.3f))),
            Both(Choices(1), Rest(Choices(2))),
            Both(Form.Input("Digger", ControlWidth, maxLength: 12), Rest(Form.Input("Nobody", ControlWidth)))
        );

    private static GameObject Buttons()
    {
        // This is the game's own currency, not a copy for the page. One press earns 25, so an
        // empty purse needs two before it covers the price of 40.
        var purse = Currencies.MatchCoins;
        var earn = Button("<sprite=coin> +25", Palette.Gold);
        // The middle of the button is read at the press and not while building, when the layout
        // has not placed it yet.
        earn.Tune<Button>(button => button.Clicked.Add(() => purse.AddWithAnimation(25, earn.Rect.Middle)));
        return Tile(
            "Buttons",
            Pair(LocalizedButton("resume", Palette.Green), LocalizedButton("exit_game", Palette.Red)),
            Pair(
                earn,
                PriceButton(purse, new IntRemoteValue("", 40), static () => InfoMessage.Show("Sold. No returns.", 1.5f))
            ),
            Pair(LocalizedButton("language", Palette.Blue).WithNews(out _), Rest(LocalizedButton("get", Palette.Grey))),
            Row(10, along: 0.5f)[
                IconButton("close", Palette.Red, 52),
                IconButton("pause", Palette.Navy, 52),
                RoundButton("pickaxe", Palette.Blue, 52),
                ArrowButton("left", Palette.Navy, 52),
                Rest(ArrowButton("right", Palette.Navy, 52))
            ]
        );
    }

    private static GameObject Amounts()
    {
        // The starting share of .4 is written three times: here as a fill, as the text 40/100, and
        // in the slider below. The handler answers changes, so the three must agree from the
        // start.
        var bar = Bar(Palette.Experience, 0.4f, "40/100").Size(0, 26).WithTrail(out var fill);
        var text = bar.GetInChildren<Label>()!;
        return Tile(
            "Amounts",
            Form.Slider(
                0,
                0.4f,
                changed: share =>
                {
                    fill.SetFill(share, IProgressBar.Animation.Clamped, 0.7f);
                    // The cast cuts off instead of rounding: a share of .999 reads 99/100, and 100
                    // appears only when the slider is full.
                    text.Text = $"{(int)(share * 100)}/100";
                }
            ),
            bar,
            Bar(Palette.Health, 1, "").Size(0, 26),
            Bar(Palette.Danger, 0.12f).Size(0, 12),
            Row(26, along: 0.5f)[
                PagePieces.Steps(0, 3, 26),
                PagePieces.Steps(1, 3, 26, isNextNear: true),
                PagePieces.Steps(3, 3, 26)
            ],
            Row(12, along: 0.5f)[
                Badge("3", Palette.Red),
                Badge("EPIC", CardLook.Epic.Frame).Size(76, 26),
                Badge("-30%", Palette.Red).Size(66, 26),
                Icon("clock", 26)
            ]
        );
    }

    private static GameObject Windows() =>
        Tile(
            "Answers",
            Pair(
                Opener("Notice", static () => InfoMessage.Show("please_wait")),
                Opener("Long notice", static () => InfoMessage.Show("exit_question"))
            ),
            Pair(Opener("Question", Ask), Opener("Message", Tell)),
            Pair(Opener("Wait", Wait), Opener("No network", Miss))
        );

    private static GameObject Pages()
    {
        // Kept as an array because the leaves are used twice, as pages and as the source of the
        // Floating parts. Both lists thus hold the same objects in the same order.
        var leaves = new[] { Leaf("hen", "ok"), Leaf("teapot", "free"), Leaf("moustache", "get") };
        var pages = Carousel(leaves);
        pages
            .GetInChildren<ScrollSnapRect>()!
            .GameObject.Add(
                new ArmatureActivator { Armatures = [.. leaves.Select(static leaf => leaf.GetInChildren<Floating>()!)] }
            );
        return Tile("Pages", pages.Size(0, 262));
    }

    /// <summary>
    /// Each leaf needs its Floating part, because Pages looks for one in every leaf.
    /// </summary>
    private static GameObject Leaf(string icon, string text) =>
        Image(Panels.Well).Fill((4, 4, 4, 4))[
            Icon(icon, 116).At(At.Top, 0, 26).With(new Floating { Turn = 9 }),
            LocalizedButton(text, Palette.Gold).BottomBar(52, (14, 0, 14, 14))
        ];

    private static void SpeakNext()
    {
        var languages = GameLanguages.Current;
        // With three languages, the last has index 2, and (2 + 1) % 3 leads back to the first. An
        // active language that is not on offer has index -1, which also leads to the first. At
        // least one language must be offered.
        var next = languages.Offered.ToList().IndexOf(languages.Active!) + 1;
        languages.Speak(languages.Offered[next % languages.Offered.Count]);
    }

    private static void Ask()
    {
        GenericPopup.Ask(
            PopupSettings.YesOrNo("exit_game", "exit_question"),
            yesClicked: static () => InfoMessage.Show("yes", 1),
            noClicked: static () => InfoMessage.Show("no", 1)
        );
    }

    private static void Tell()
    {
        // The window is shown first, and only then is its Instance used, which is taken to be
        // there by that time. Miss keeps the same order.
        WindowsManager.Generic.GenericPopup.Show();
        GenericPopup.Instance!.Show(Say("load_failed_header"), Say("load_failed"));
    }

    private static void Miss()
    {
        WindowsManager.Generic.NoInternetPopup.Show();
        NoInternetPopup.Instance!.Show(Say("connection_failed_header"), Say("connection_failed"));
    }

    private static void Wait()
    {
        WaitingScreen.Show();
        // Nothing else on this page ends the wait, so a timer hides the screen after 1.5 seconds.
        // The timer hangs on the scene's TabRoot, which has to exist.
        Game.Current.Scenes.Find<TabRoot>()!.Later(1.5f, static () => WaitingScreen.Hide());
    }

    private static string Say(string key) => PagePieces.Say(key);

    private static GameObject Choices(int selected) =>
        Form.Dropdown(ControlWidth, ["Plain", "Nice", "Fine", "Finest"], selected);

    private static GameObject Opener(string text, Action open) =>
        Button(text, Palette.Navy, open, TextStyles.ButtonSmall);

    /// <summary>
    /// Changes the control that it is given and hands it back, so it can wrap a control right where
    /// that is placed in a row.
    /// </summary>
    private static GameObject Rest(GameObject control) =>
        control.Tune<Control>(static part => part.IsInteractable = false);

    /// <summary>
    /// The title goes in before the rows, and a column keeps that order.
    /// </summary>
    private static GameObject Tile(string title, params GameObject[] rows) =>
        Column(10, (16, 14, 16, 16)).Stretch().With<Image>(static ground => ground.Sprite = Panels.Tile)[
            Text(title, TextStyles.Heading)
        ][rows];

    /// <summary>
    /// Here the controls themselves grow to share the width evenly. In Both it is the boxes around
    /// them that grow.
    /// </summary>
    private static GameObject Pair(GameObject left, GameObject right) =>
        Row(12).Stretch().Size(0, 52)[left.Grow(), right.Grow()];

    /// <summary>The same for controls that keep their size.</summary>
    private static GameObject Both(GameObject left, GameObject right) =>
        Row(12).Stretch().Size(0, 44)[Box().Grow()[left.At(At.Center)], Box().Grow()[right.At(At.Center)]];

    /// <summary>Names the present language in that language.</summary>
    private sealed class SpokenLanguage : Component
    {
        public required Label Label { get; init; }

        protected override void OnEnable()
        {
            // The language source outlives this label, so OnDisable must take the handler off
            // again, or a hidden page would still be written to.
            GameLanguages.Current.Changed += Write;
            // The event tells only of later changes, so the present language is written at once.
            // This also catches a change made while the page was hidden.
            Write(GameLanguages.Current.Active!);
        }

        protected override void OnDisable() => GameLanguages.Current.Changed -= Write;

        private void Write(Language language) => Label.Text = language.TranslatedName;
    }
}

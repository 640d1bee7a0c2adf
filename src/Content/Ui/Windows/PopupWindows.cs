/*
 * Builds the windows that ask or tell the player something; GameWindows makes each of them the
 * prefab of a window configuration. Each method first makes the nodes that its window component
 * needs, keeps them in variables, places them in the tree and then hands their labels and buttons
 * to that component. The generic question and the network notice differ only in name, icon, colour
 * and component, so both go through Build, which passes the finished pieces on as Parts. Texts
 * that the component has to supply start empty.
 */
using Oskel;
using Torvik.Content.Shop;
using Torvik.Content.Sounds;
using Torvik.Monetization;
using Torvik.Shop.Purchases;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>Questions and notices.</summary>
[Content]
public static class PopupWindows
{
    /// <summary>
    /// The component gets all three answers with their labels, so it can set the words as well as
    /// react to the buttons.
    /// </summary>
    public static GameObject Generic() =>
        Build(
            "Generic Popup",
            "question",
            Palette.Blue,
            parts => new GenericPopup
            {
                Header = parts.Header,
                Message = parts.Message,
                ConfirmText = parts.Yes.Text,
                CancelText = parts.No.Text,
                OkText = parts.Ok.Text,
                OkButton = parts.Ok.Button,
                YesButton = parts.Yes.Button,
                NoButton = parts.No.Button,
            }
        );

    /// <summary>
    /// Fills the same properties as Generic does, but on a component of another type, which is why
    /// Build takes a function. A change to Parts has to be made in both.
    /// </summary>
    public static GameObject NoInternet() =>
        Build(
            "No Internet Popup",
            "alert",
            Palette.Crimson,
            parts => new NoInternetPopup
            {
                Header = parts.Header,
                Message = parts.Message,
                ConfirmText = parts.Yes.Text,
                CancelText = parts.No.Text,
                OkText = parts.Ok.Text,
                OkButton = parts.Ok.Button,
                YesButton = parts.Yes.Button,
                NoButton = parts.No.Button,
            }
        );

    /// <summary>A line that comes and goes by itself, and lets the pointer through.</summary>
    [Unseen]
    public static GameObject Message()
    {
        var text = Text("", TextStyles.Number);
        // The plate fits its content, so it grows with the text; the numbers are the margins round
        // it.
        var content = Column(0, (30, 14, 30, 16))
            .FitContent()
            .With<Image>(ground => ground.Sprite = Panels.Plate)
            .At(At.Top, 0, 150)
            .Pops(from: 0.8f)
            .WithItsScreen()[text];
        // AsWindow must come before the next lines: it adds the CanvasGroup and the UiAnimation
        // that they look up.
        var root = new GameObject("Info Message")[content].AsWindow();
        root.Need<CanvasGroup>().TakesPointer = false;
        GameSounds.Notice.ToObject(out var notice, volume: 0.6f);
        // The sound's object becomes a child of the window, so it belongs to the window that plays
        // it on each showing.
        root.Add(notice.GameObject);
        root.Need<UiAnimation>().OnShow.Add(() => notice.PlaySound());
        return root.With(new InfoMessage { Text = text.Need<Label>(), Content = content });
    }

    /// <summary>Counts the last seconds before a film, and offers a way round it.</summary>
    public static GameObject AdTeaser()
    {
        // The radial fill lets the window show just a part of the disc as the seconds pass. The
        // disc lies in the middle of the 182 wide map disc, hence its offset of (182 - 156) / 2 =
        // 13; the video icon's 43 comes from (182 - 96) / 2. Change a size and its offset
        // together.
        var circle = Light(Panels.Disc, 156, Palette.Purple).Tune<Image>(image => image.Fill = Fill.Radial);
        var time = Text("", TextStyles.Title);
        var close = IconButton("close", Palette.Red, 52);
        // This CanvasGroup is apart from the one that AsWindow puts on the root. The component
        // gets this one, so it can change the content without touching the veil.
        var content = new GameObject("Content") { new CanvasGroup() }
            .Size(420, 330)
            .At(At.Center)[
            Light(Panels.Rays, 420, Palette.Sunbeam).At(At.Center, 0, 30).Turns(),
            Icon(Panels.MapDisc, 182).At(At.Top),
            circle.At(At.Top, 0, 13),
            Icon("video", 96).At(At.Top, 0, 43),
            Localized("ad_teaser", TextStyles.Heading).TopBar(40, (0, 196, 0, 0)),
            time.At(At.Top, 0, 240),
            close.At(At.TopRight, 40, 0)
        ];
        return new GameObject("Ad Teaser")
        {
            new AdTeaserWindow
            {
                FillImage = circle.Need<Image>(),
                TimeText = time.Need<Label>(),
                CloseButton = close.Need<Button>(),
                Content = content.Need<CanvasGroup>(),
                SpecialOffer = SpecialOffers.Quiet,
            },
        }[
            // Keys don't reach the offer. After it the seconds count anew, and a player who hammers keys would go in
            // circles.
            Veil.WithKeys(),
            content
        ]
            .AsWindow();
    }

    /// <summary>Sells a game without advertisements. The game itself sells that in its shop.</summary>
    public static GameObject NoAds()
    {
        var close = IconButton("close", Palette.Red, 52);
        // The button has no words of its own. Its label is handed to the purchase component as the
        // place for the price, so the button must exist before that component is made.
        var buy = Button("", Palette.Green).Size(220, 66).At(At.Bottom, 0, 26);
        buy.Add(
            new NonConsumableButtonIAP
            {
                ProductNode = ShopProducts.PeaceAndQuiet,
                PriceText = buy.GetInChildren<Label>(),
            }
        );
        // The heights are tight: the text takes 222 to 282 from the top, and the button begins at
        // 380 - 26 - 66 = 288. A longer text needs a taller window.
        return new GameObject("No Ads Popup") { new NoAdsPopup { CloseButton = close.Need<Button>() } }[
            Veil,
            Image(Panels.Window)
                .Size(540, 380)
                .At(At.Center)[
                    Image(Panels.Header(Palette.Purple)).TopBar(64, (7, 7, 7, 0))[
                        Localized("peace_and_quiet", TextStyles.Title).Fill((70, 0, 70, 6))
                    ],
                    Icon("peace_and_quiet", 130).At(At.Top, 0, 84),
                    Localized("peace_text", TextStyles.Body with { Size = 22 }).TopBar(60, (36, 222, 36, 0)),
                    buy,
                    close.At(At.TopRight, -12, -12)
                ]
                .Pops()
                .WithItsScreen()
        ]
            .AsWindow()
            .WithSounds()
            .WithKeys(close.Need<Button>());
    }

    /// <summary>
    /// Builds the common frame and lets addWindow make the component that runs it. The function is
    /// called only when the tree is complete, since the component needs labels and buttons from it.
    /// </summary>
    private static GameObject Build(string name, string icon, Color color, Func<Parts, Component> addWindow)
    {
        var header = Text("", TextStyles.Title).Fill((70, 0, 70, 6));
        var message = Paragraph("", TextStyles.Body with { Size = 22 }, 440, TextAlign.Center);
        var (ok, yes, no) = (Key("ok", Palette.Green), Key("yes", Palette.Green), Key("no", Palette.Navy));
        // The message lies between the header, which ends at 7 + 64 = 71, and the row of answers,
        // which begins 26 + 68 = 94 above the bottom; its insets of 84 and 104 clear both. The row
        // is 540 - 60 = 480 wide: two answers with their gap take 416, while three would take 632.
        var root = new GameObject(name)[
            Veil,
            Image(Panels.Window)
                .Size(540, 320)
                .At(At.Center)[
                    Image(Panels.Header(color)).TopBar(64, (7, 7, 7, 0))[header],
                    Light(Panels.Glow, 130, Palette.Sunbeam.WithAlpha(0.5f)).At(At.TopLeft, -34, -46),
                    Icon(icon, 84)
                        .At(At.TopLeft, -14, -24)
                        .Tune<Image>(sign => sign.IsAlongText = true)
                        .With<Floating>(floating => floating.Turn = 5),
                    message.Fill((36, 84, 36, 104)),
                    Row(16, along: 0.5f).BottomBar(68, (30, 0, 30, 26))[no, yes, ok]
                ]
                .Pops()
                .WithItsScreen()
        ]
            .AsWindow()
            .WithSounds();
        root.Add(addWindow(new Parts(header.Need<Label>(), message.Need<Label>(), new(ok), new(yes), new(no))));
        // The refusing answer is the one given to the keys, as the close button is in NoAds.
        return root.WithKeys(no.Need<Button>());
    }

    private static GameObject Key(string text, Color color) => LocalizedButton(text, color).Size(200, 66);

    private sealed record Parts(Label Header, Label Message, Answer Ok, Answer Yes, Answer No);

    /// <summary>
    /// Wraps the node of one answer, so that a window can reach both its button and its words.
    /// </summary>
    private sealed record Answer(GameObject Node)
    {
        public Button Button => Node.Need<Button>();

        /// <summary>
        /// The words are on a child of the button, so the search goes downwards. It relies on
        /// LocalizedButton having made a label.
        /// </summary>
        public Label Text => Node.GetInChildren<Label>()!;
    }
}

using Torvik.Content.Economy;
using Torvik.Economy;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenPieces;

namespace Torvik.Content;

/// <summary>Everything that can be operated, and what answers.</summary>
internal static class ControlsPage
{
    public static GameObject Build() =>
        Row(14, (16, 16, 16, 16)).Stretch().Fill()[Values().Grow(), Money().Grow(), Windows().Grow()];

    private static GameObject Values() =>
        Pillar(
            "Values",
            Line("Music", Form.Toggle(isOn: true)),
            Line("Loudness", Form.Slider(170, 0.6f)),
            Line("Picture", Form.Dropdown(170, ["Plain", "Nice", "Fine", "Finest"], selected: 1)),
            Line("Name", Form.Input("Digger", 170, maxLength: 12)),
            Line("Bar", Bar(Palette.Experience, 0.4f, "40/100").Size(170, 26))
        );

    private static GameObject Money()
    {
        var purse = Currencies.MatchCoins;
        var earn = Button("Earn 25", Palette.Gold);
        earn.Tune<Button>(button => button.Clicked.Add(() => purse.AddWithAnimation(25, earn.Rect.Middle)));
        return Pillar(
            "Money",
            earn.Size(0, 54),
            PriceButton(purse, new IntRemoteValue("", 40), () => InfoMessage.Show("Sold. No returns.", 1.5f))
                .Size(0, 54),
            Button("News", Palette.Blue).Size(0, 54).WithNews(out _),
            Button("Resting", Palette.Grey).Size(0, 54).Tune<Button>(button => button.IsInteractable = false)
        );
    }

    private static GameObject Windows() =>
        Pillar(
            "Windows",
            Opener("Notice", () => InfoMessage.Show("The kettle is on.")),
            Opener("Question", Ask),
            Opener("Wait", Wait),
            Carousel(Leaf("hen", "First page"), Leaf("teapot", "Second page"), Leaf("moustache", "Last page"))
                .Size(0, 210)
        );

    private static GameObject Leaf(string icon, string text) =>
        Image(Panels.Well).Fill((4, 4, 4, 4))[
            Icon(icon, 84).At(At.Top, 0, 18),
            Button(text, Palette.Gold, () => InfoMessage.Show(text, 1)).BottomBar(46, (14, 0, 14, 12))
        ];

    private static void Ask()
    {
        WindowsManager.Generic.GenericPopup.Show();
        GenericPopup.Instance!.Show(
            new PopupSettings("Tea?", "There is one cup left.", "Yes", "No"),
            yesClicked: () => InfoMessage.Show("Gone."),
            noClicked: () => InfoMessage.Show("Somebody else took it.")
        );
    }

    private static void Wait()
    {
        WaitingScreen.Show();
        Game.Current.Scenes.Find<TabRoot>()!.Later(1.5f, () => WaitingScreen.Hide());
    }

    private static GameObject Opener(string text, Action open) =>
        Button(text, Palette.Navy).Size(0, 54).Tune<Button>(button => button.Clicked.Add(open));

    private static GameObject Pillar(string title, params GameObject[] rows) =>
        Column(12, (16, 14, 16, 16)).Stretch().With<Image>(ground => ground.Sprite = Panels.Tile)[
            Text(title, TextStyles.Heading)
        ][rows];

    private static GameObject Line(string name, GameObject control) =>
        Box().Size(0, 44)[Text(name, TextStyles.Number).At(At.Left), control.At(At.Right)];
}

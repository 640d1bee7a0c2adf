/*
 * Builds the pause window, both for the main scene and for a match, through one private Build. The
 * callers pass the button that opens it and functions that take the PauseMenu, since their rows
 * call its methods. Window and language list start hidden; the open button leads to PauseMenu.Open
 * and the resume button to Close. In the main scene, AddButton afterwards moves the open button to
 * the dock, so it needs the canvas that Build has made.
 */
using Orlith.Localization;
using Torvik.Analytics;
using Torvik.Commentary;
using Torvik.Content.MadeUpGames;
using Torvik.Content.Town;
using Torvik.Hud;
using Torvik.Localization;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;
using static Torvik.Content.SettingRows;

namespace Torvik.Content;

/// <summary>The button that stops the game, and what the player can do then.</summary>
[Content]
public static class PauseScreen
{
    /// <summary>Above the purse.</summary>
    private const int Order = CanvasLevels.Pause;

    /// <summary>The room that the screen needs in a high window, with the film below the menu.</summary>
    private static readonly Vector2 UprightRoom = new(NarrowScreen, 1180);

    /// <summary>
    /// The icons beside the window stand at -284: half of their 72 leaves the edge at -248, which
    /// is 18 clear of the window's edge at -230.
    /// </summary>
    [InScene(MainScene.Key)]
    public static GameObject Build() =>
        Build(
            IconButton("pause", Palette.Navy, HudDock.ButtonSize).Pops().In(ScreenStates.Gameplay),
            static menu =>
                Choice(
                    "privacy",
                    "letter",
                    Icon("right", 24).At(At.Center, 0, 2).Tune<Image>(static arrow => arrow.IsAlongText = true),
                    menu.OpenPrivacy
                ),
            static menu => LocalizedButton("exit_game", Palette.Red).Size(0, 56).OnPress(menu.AskToLeave),
            static menu =>
                [
                    Column(12).Size(72, 240).At(At.Center, -284, 158)[
                        IconButton("trophy", Palette.Gold, 72).OnPress(menu.OpenAchievements),
                        IconButton("crown", Palette.Gold, 72).OnPress(menu.OpenLeaders),
                        Community()
                    ],
                    PauseGames.Icons().At(At.Center, -284, -170),
                    PauseGames
                        .Square()
                        .With(
                            new ByShape
                            {
                                Wide = static film => film.At(At.Center, 350, 200),
                                Upright = static film => film.At(At.Center, 0, -450),
                            }
                        ),
                ]
        );

    /// <summary>The menu during a match, which goes on meanwhile.</summary>
    /// <param name="open">The button that opens the menu.</param>
    /// <param name="goHome">Asks the player whether he wants to leave.</param>
    internal static GameObject InMatch(GameObject open, Action goHome) =>
        Build(
            open,
            static _ => null,
            menu =>
                LocalizedButton("match_go_home", Palette.Red)
                    .Size(0, 56)
                    .OnPress(() =>
                    {
                        // The window closes first, so the question whether to leave does not have
                        // to share the screen with it.
                        menu.Close();
                        goHome();
                    }),
            static _ => []
        );

    /// <summary>
    /// The open button must carry both a Button and a UiAnimScalable. A null from lastRow marks a
    /// match. The three functions may use the menu's methods but not its Settings, which are
    /// assigned only after all of them have run.
    /// </summary>
    private static GameObject Build(
        GameObject open,
        Func<PauseMenu, GameObject?> lastRow,
        Func<PauseMenu, GameObject> wayOut,
        Func<PauseMenu, IEnumerable<GameObject>> beside
    )
    {
        // A row of 56, like the way out, with the column's gap of 10.
        const float RowHeight = 66;
        const float Height = 650;

        // The window is made empty and filled further down: the menu needs the window, and the
        // rows in the window need the menu.
        var window = Box().Named("Pause Window").Hidden();
        // One mark for each value of Quality, so a new quality gets its mark without a change
        // here.
        var quality = ValueWithMarks(Enum.GetValues<Quality>().Length, out var qualityText, out var qualityMarks);
        var language = Value();
        var (sound, screen) = (Switch("sound", "sound_on"), Switch("full_screen", "full_screen"));
        var languages = Languages();
        var menu = new PauseMenu
        {
            Window = window,
            OpenButton = open.Need<UiAnimScalable>(),
            SoundSwitch = sound.Need<Toggle>(),
            QualityText = qualityText,
            QualityMarks = qualityMarks,
            ScreenSwitch = screen.Need<Toggle>(),
            LanguageText = language.Need<Label>(),
            LanguageWindow = languages,
        };
        open.Need<Button>().Clicked.Add(menu.Open);

        var resume = LocalizedButton("resume", Palette.Green).Size(0, 64).OnPress(menu.Close);
        // Called once and kept, because a second call would build a second row.
        var last = lastRow(menu);
        // Diggers keep their remarks to themselves in a match.
        var voices = last is null ? null : Switch("voices", "helmet").With<VoiceToggle>();
        // A match lacks the last row and the voices, so the window shrinks by 132, from 650 to
        // 518, and the column in it from 554 to 422.
        var height = last is null ? Height - 2 * RowHeight : Height;
        window[
            // The player chooses the quality of the picture here, and it is measured meanwhile. So it must not be
            // veiled.
            ClearVeil,
            menu.Settings = Box()[
                WindowFrames.Dialog("paused", Palette.Blue, 460, height)[
                    Column(10).Stretch().TopBar(height - 96, (28, 86, 28, 0))[
                        sound,
                        voices,
                        Choice("quality", "star", quality, menu.ChangeQuality)[
                            IconButton("refresh", Palette.Navy, 44).OnPress(menu.FindQuality).BesideValue()
                        ],
                        screen,
                        Choice("language", "speech", language, menu.OpenLanguages),
                        last,
                        Space(4),
                        resume,
                        wayOut(menu)
                    ]
                ],
                Version().At(At.Bottom, 0, 10)
            ][beside(menu)]
        ]
            .WithKeys(resume.Need<Button>(), first: resume.Need<Button>());
        // The languages come after the window and so lie over it. The menu sits on the canvas,
        // where AddButton finds it through the scene.
        var canvas = Canvas("Pause", Order, NarrowScreen)[Box().With<SafeArea>()[open], window, languages].With(menu);
        canvas.Need<Canvas>().UprightReference = UprightRoom;
        return canvas;
    }

    /// <summary>
    /// The button leaves the pause canvas for the dock. With order 10 it is added before the map
    /// button, which has 90.
    /// </summary>
    [InScene(MainScene.Key, order: 10)]
    public static void AddButton(SceneParts scene) => scene.AddToDock(scene.Get<PauseMenu>().OpenButton.GameObject);

    /// <summary>The version, for players who report a fault.</summary>
    private static GameObject Version() =>
        Text("", TextStyles.Tiny)
            .With(new LocalizedLabel { Text = new("version", LocalizedEntry.Raw(Application.Version)) });

    /// <summary>Links to the places where players meet.</summary>
    private static GameObject Community()
    {
        var button = IconButton("people", Palette.Blue, 72);
        // One press serves two listeners: this event, and the OpenUrlButton below, which is given
        // the same Button.
        button.Need<Button>().Clicked.Add(GameEvents.Discord);
        return Box()
            .Size(72)[button.At(At.Center)]
            .With(new OpenUrlButton { Button = button.Need<Button>(), Url = new("DISCORD_INVITE") });
    }

    /// <summary>Each language by its own name, for players who can't read the present one.</summary>
    private static GameObject Languages()
    {
        var list = Box().Named("Languages").Hidden();
        // Closes the list alone; the pause window behind it stays open.
        var close = IconButton("close", Palette.Red, 52).OnPress(() => list.Active = false);
        // The offered languages are read while the menu is built. The sequence is lazy and makes
        // new buttons whenever it is read, so it should go to the grid and nowhere else.
        var buttons = GameLanguages.Current.Offered.Select(language =>
        {
            var button = Button(language.TranslatedName, Palette.Navy);
            // Green is for the language in use, navy for the others, and navy is also what the
            // button is made with.
            var choice = new LanguageButton
            {
                Language = language,
                Spoken = Panels.Button(Palette.Green),
                Other = Panels.Button(Palette.Navy),
            };
            return button
                .With(choice)
                .OnPress(() =>
                {
                    // The choice is made before the list disappears, and the player is then back
                    // in the pause window.
                    choice.Choose();
                    list.Active = false;
                });
        });
        // Three columns of 192 with two gaps of 12 take 600, exactly what the dialog of 660 leaves
        // between its margins of 30.
        return list[
            WindowFrames.Dialog("language", Palette.Blue, 660, 400, close)[
                Grid(192, 62, 12, columns: 3).Fill((30, 90, 30, 20))[buttons]
            ]
        ]
            .WithKeys(close.Need<Button>());
    }

    /// <summary>
    /// Adds a listener beside those already there and returns the same button, so calls can be
    /// chained. The object must have a Button.
    /// </summary>
    private static GameObject OnPress(this GameObject button, Action press) =>
        button.Tune<Button>(part => part.Clicked.Add(press));
}

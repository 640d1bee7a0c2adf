/*
 * Sets up one scene for each screen round a match, filled with made-up players, prizes and
 * figures, so that it can be seen without a match being played. Each scene method builds its
 * screen, takes the page or view that comes with it, and adds an Opening with the state to be in
 * and a Begin that shows the data. Some also answer wishes or plan later changes, so that the
 * screen moves as in a match. The faces, kinds and prizes at the top are shared by the scenes,
 * which change them only as copies made with "with".
 */
using Torvik.Content.Economy;
using Torvik.Content.Matches;
using Torvik.Items;
using Torvik.Monetization;
using Torvik.Multiplayer;
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>The screens round a match, with names as players type them.</summary>
[Content]
public static class MatchExamples
{
    /// <summary>
    /// These names tie a kind of match to its lobby, its opening and its outcome, and the tour
    /// finds a kind by them. They have to be the same everywhere.
    /// </summary>
    private const string CoOp = "closing_time";
    private const string Versus = "neighbours";

    /// <summary>
    /// No team is set here. Scenes with teams make a copy with one, so the same face also serves
    /// where there are none.
    /// </summary>
    private static readonly PlayerFace Me = new("Marmalade", 0, IsMe: true);
    /// <summary>
    /// The name holds tags for bold text and for a sprite. A label that reads them instead of
    /// showing them as typed gives itself away at once.
    /// </summary>
    private static readonly PlayerFace Tagged = new("<b>Bob</b> <sprite=gem>", 3);
    /// <summary>
    /// Wide letters without a space: there is no place to break the line, so the name has to be
    /// fitted in some other way.
    /// </summary>
    private static readonly PlayerFace Wide = new("WWWWWWWWWWWWWWWWWWWW", 7);
    /// <summary>
    /// Arabic with U+202E in the middle, the mark that forces the text after it to run from right
    /// to left. It shows whether a name can turn round the text that follows it.
    /// </summary>
    private static readonly PlayerFace Arabic = new("محمد \u202Eالحفار", 2);

    /// <summary>Four players, two against two.</summary>
    private static readonly PlayerFace[] Four =
    [
        Me with
        {
            Team = 0,
        },
        Arabic with
        {
            Team = 0,
        },
        Tagged with
        {
            Team = 1,
        },
        Wide with
        {
            Team = 1,
        },
    ];

    /// <summary>
    /// The order counts: the summaries that take three get nest_egg, gem and lighthouse, while the
    /// lost summary shows all eight.
    /// </summary>
    private static readonly Prize[] Prizes =
    [
        new("nest_egg", 1),
        new("gem", 15),
        new("lighthouse", 0, Rarity.Epic),
        new("card", 6),
        new("coin", 900),
        new("puddle_boots", 0, Rarity.Rare),
        new("tea", 2),
        new("last_word", 0, Rarity.Legendary),
    ];

    /// <summary>
    /// The prizes are read when a kind is asked for them. The second kind gets a reversed copy, so
    /// the two show different prizes first, and Prizes keeps its order. The tour pairs its openings
    /// with the kinds by their position here.
    /// </summary>
    private static readonly MatchKind[] Kinds =
    [
        new(CoOp, 2, 3, IsAgainst: false, static () => Prizes),
        new(Versus, 2, 2, IsAgainst: true, static () => [.. Prizes.Reverse()]),
    ];

    /// <summary>Shows one match for free, the other for a ticket. The window for the name opens here.</summary>
    [InScene("Match Board Gallery")]
    public static GameObject Board()
    {
        var screen = MatchBoardScreen.Build(Kinds, out var page);
        var face = FaceWindow.Build(out var question);
        // The question starts from the face that the board shows now, and not from Me, so a second
        // change builds on the first. Other wishes have no effect here.
        page.Wished += wish =>
        {
            if (wish is MatchBoardWish.ChangeFace)
                question.Show(new(page.Shown!.Me));
        };
        // Every answer first puts a question without a face in place of the old one. Null leaves
        // the board as it was; a chosen face goes into a copy of what the board shows, which keeps
        // its tickets and entries.
        question.Wished += chosen =>
        {
            question.Show(new(null));
            if (chosen is not null)
                page.Show(page.Shown! with { Me = chosen });
        };
        // Two entries, one for each of the two kinds. Only the second has a text for the time.
        var board = new MatchBoard(Me, new(14, 0.6f), [new(new("ticket", 1), null), new(new("ticket", 1), "2 h 40 m")]);
        return new GameObject("Board")[
            screen.With(new Opening { State = ScreenStates.Matches, Begin = () => page.Show(board) }),
            face
        ];
    }

    [InScene("Face Gallery")]
    public static GameObject Face()
    {
        // Nothing listens to the page's wishes here, so an answer isn't passed on to any board.
        // Avatar 3 replaces the 0 of Me, so that the window opens on another picture than the
        // first.
        var window = FaceWindow.Build(out var page);
        return window.With(
            new Opening { State = ScreenStates.Gameplay, Begin = () => page.Show(new(Me with { Avatar = 3 })) }
        );
    }

    /// <summary>Somebody comes after a while, and off they go.</summary>
    [InScene("Connecting Gallery")]
    public static GameObject Connecting()
    {
        var window = ConnectingScreen.Build();
        var page = window.Need<ConnectingWindow>().Page;
        // The lobby to begin with, with nobody but oneself in it. The later steps are copies that
        // name only what differs, so the match and its size stay the same throughout.
        var lobby = new MatchLobby(CoOp, [Me], 3, IsAgainst: false, MatchNews.Waiting);
        return Canvas("Connecting", narrowest: ScreenParts.NarrowScreen)[window]
            .With(
                new Opening
                {
                    State = ScreenStates.Gameplay,
                    Begin = () =>
                    {
                        // The page gets its lobby before the window is shown, so the window never
                        // opens without one. After a delay of 4 Tagged joins while the news is
                        // still Waiting; the delays 5, 6 and 7 then show 3, 2 and 1.
                        page.Show(lobby);
                        window.Need<ConnectingWindow>().Show();
                        page.Later(4, () => page.Show(lobby with { Players = [Me, Tagged] }));
                        for (var i = 0; i < 3; i++)
                        {
                            // Each callback needs a number of its own. The loop has one i for all
                            // its rounds, so a callback that read i would find 3 there once the
                            // loop is over, and show 0 each time.
                            var left = 3 - i;
                            page.Later(
                                5 + i,
                                () =>
                                    page.Show(
                                        lobby with
                                        {
                                            Players = [Me, Tagged],
                                            News = MatchNews.Starting,
                                            StartsIn = left,
                                        }
                                    )
                            );
                        }
                    },
                }
            );
    }

    /// <summary>Shows a match whose four players are there, in two teams.</summary>
    [InScene("Full Match Gallery")]
    public static GameObject Full()
    {
        var window = ConnectingScreen.Build();
        var page = window.Need<ConnectingWindow>().Page;
        return Canvas("Connecting", narrowest: ScreenParts.NarrowScreen)[window]
            .With(
                new Opening
                {
                    State = ScreenStates.Gameplay,
                    Begin = () =>
                    {
                        // Everybody is there from the start, so the lobby goes straight to
                        // Starting. The number stays at 3, as nothing is planned for later.
                        page.Show(new(Versus, Four, 4, IsAgainst: true, MatchNews.Starting, StartsIn: 3));
                        window.Need<ConnectingWindow>().Show();
                    },
                }
            );
    }

    /// <summary>The fifth wave fights, the sixth is near, and one of the others has fainted.</summary>
    [InScene("Closing Time Hud Gallery")]
    public static GameObject CoOpHud()
    {
        var screen = MatchHud.Build(out var hud);
        // Only the others are listed, numbered from 2. Wide is at 0 and has a BackIn, which makes
        // him the one who has fainted; the other two have 0.7 and 0.25 left.
        var match = new MatchView(
            [new(2, Tagged, 0.7f), new(3, Wide, 0, BackIn: 3), new(4, Arabic, 0.25f)],
            [new("barnabys_till", "till", 0.64f)],
            new(8, 5, 4, NextIn: 12)
        );
        return screen.With(
            new Opening
            {
                State = ScreenStates.Gameplay,
                Begin = () =>
                {
                    hud.Show(match);
                    // Counts NextIn down from the 12 of the first view: delay 1 shows 11, delay 11
                    // shows 1. The loop ends there, so 0 is never shown and no new wave begins.
                    for (var i = 1; i < 12; i++)
                    {
                        // Kept per round, as the callbacks run after the loop has ended and i is
                        // 12 by then.
                        var left = 12 - i;
                        hud.Later(i, () => hud.Show(match with { Waves = match.Waves! with { NextIn = left } }));
                    }
                },
            }
        );
    }

    /// <summary>A place of the neighbour's is being taken over.</summary>
    [InScene("Neighbours Hud Gallery")]
    public static GameObject VersusHud()
    {
        var screen = MatchHud.Build(out var hud);
        // Place 2 belongs to team 1 and is being taken by team 0. How far that has come stands in
        // two spots, in the place itself and in TakenOver, so change both 0.6 together.
        var match = new MatchView(
            [new(2, Tagged with { Team = 1 }, 0.7f)],
            [new("our_stove", "stove", 0.82f, 0), new("their_stove", "stove", 0.35f, 1, IsTheirs: true)],
            Places: [new(1, 2, 0), new(2, 1, 1, 0, 0.6f), new(3, 0, null)],
            TakenOver: 0.6f
        );
        return screen.With(new Opening { State = ScreenStates.Gameplay, Begin = () => hud.Show(match) });
    }

    /// <summary>Two fellows with their names, and a till that is hit out of sight.</summary>
    [InScene("Match World Gallery")]
    public static GameObject World()
    {
        var screen = MatchMoments.Alarm("till", out var alarm);
        // Far to the right of the two fellows, so that it lies outside the picture when the camera
        // looks at the middle.
        var till = new GameObject("Till", at: new(26, 0, 6));
        GameObject[] fellows = [new("Left", at: new(-4, 0, 0)), new("Right", at: new(3, 0, 2))];
        // Made into an array at once, because the plates are used twice: in the canvas and in
        // Begin. A query left open would build new plates the second time, and those in the scene
        // would stay empty.
        GameObject[] plates = [.. fellows.Select(static _ => NamePlates.Plate())];
        var eye = new GameObject("Eye", at: new(0, 14, -14)) { new Camera { Background = Palette.BackdropBelow } };
        return new GameObject("World") { eye, till }[fellows]
            [Canvas("Names", -10, ScreenParts.NarrowScreen)[plates]][screen]
            .With(
                new Opening
                {
                    State = ScreenStates.Gameplay,
                    Begin = () =>
                    {
                        // Turns the camera to the origin, near which the fellows stand. The till
                        // is then warned of twice, at delays 1 and 2, as if it were hit again
                        // while the first alarm is still fresh.
                        eye.Transform.LookAt(default);
                        alarm.Later(1, () => alarm.Warn(till.Transform));
                        alarm.Later(2, () => alarm.Warn(till.Transform));
                        PlayerFace[] faces = [Tagged with { Team = 1 }, Arabic];
                        // Plate, face and fellow belong together by index. A third fellow needs a
                        // third face as well, or the loop runs past the end of faces.
                        for (var i = 0; i < plates.Length; i++)
                        {
                            var plate = plates[i].Need<PlayerNamePlateUIElement>();
                            plate.Show(faces[i]);
                            plate.SetTarget(fellows[i].Transform);
                        }
                    },
                }
            );
    }

    [InScene("Match Opening Gallery")]
    public static GameObject OpeningMoment()
    {
        var screen = MatchMoments.Opening(CoOp, out var banner);
        return screen.With(new Opening { State = ScreenStates.Gameplay, Begin = () => banner.Show() });
    }

    [InScene("Back In Gallery")]
    public static GameObject BackIn()
    {
        var screen = MatchMoments.BackIn(out var counter);
        // The count starts between two whole numbers, so the first step is shorter than the
        // others.
        return screen.With(new Opening { State = ScreenStates.Gameplay, Begin = () => counter.Count(3.6f) });
    }

    [InScene("Temps Gallery")]
    public static GameObject Temps()
    {
        // The screen isn't handed this shop. Begin puts it into the static ActiveShop, which is
        // the only link between the two here.
        var shop = new MinionSpawnShop { CurrencyNode = Currencies.MatchCoins };
        var screen = MatchShopScreens.Temps(TempWages.Agency, IconButton("close", Palette.Red, 42));
        return screen.With(new Opening { State = ScreenStates.Temps, Begin = () => MinionSpawnShop.ActiveShop = shop });
    }

    [InScene("Match Tools Gallery")]
    public static GameObject Tools()
    {
        // The screen needs no data from here, so Begin has nothing to do and the state alone
        // matters.
        var screen = MatchShopScreens.Tools(IconButton("close", Palette.Red, 42));
        return screen.With(new Opening { State = ScreenStates.MatchTools, Begin = static () => { } });
    }

    [InScene("Match Won Gallery")]
    public static GameObject Won() => Over(new(CoOp, IsWon: true));

    [InScene("Match Lost Gallery")]
    public static GameObject Lost() => Over(new(Versus, IsWon: false));

    [InScene("Match Reward Gallery")]
    public static GameObject Reward()
    {
        var screen = MatchOverScreen.RewardBanner("star", out var banner);
        return screen.With(new Opening { State = ScreenStates.MatchOver, Begin = Show });

        // Puts the editor's ads and an empty list of conditions into the shared AdsConfig before
        // the banner is shown, so that the banner finds them there. Both callbacks of the banner
        // are empty: whatever is chosen, nothing follows.
        void Show()
        {
            (AdsConfig.Instance.AdsSDK, AdsConfig.Instance.ShowAdConditions) = (new EditorAdsWrapper(), []);
            banner.Show(340, static () => { }, static _ => { });
        }
    }

    /// <summary>The summary of a victory. The other player wants another match at once.</summary>
    [InScene("Match Summary Gallery")]
    public static GameObject Summary()
    {
        var screen = MatchSummaryScreen.Build(out var page);
        var match = new MatchSummary(
            new(CoOp, IsWon: true),
            [new(Me), new(Tagged, AgainAnswer.Again)],
            [.. Prizes.Take(3)],
            new(340, 14.6f, 16.3f),
            new(new("ticket", 1)),
            new(8, 8, 8)
        );
        // Plays the answer to one's own wish for another match: one's own entry gets Again, the
        // entry at index 1 is kept, and the offer is marked as asked. It counts on two players
        // with oneself first. No match starts.
        page.Wished += wish =>
        {
            if (wish is MatchSummaryWish.Again)
                page.Show(
                    page.Shown! with
                    {
                        Players = [new(Me, AgainAnswer.Again), page.Shown.Players[1]],
                        Again = page.Shown.Again with { IsAsked = true },
                    }
                );
        };
        return screen.With(new Opening { State = ScreenStates.MatchSummary, Begin = () => page.Show(match) });
    }

    /// <summary>
    /// The summary of a defeat, with more prizes than there is room for. The other player has gone home.
    /// </summary>
    [InScene("Lost Summary Gallery")]
    public static GameObject LostSummary()
    {
        var screen = MatchSummaryScreen.Build(out var page);
        // Of the four, Arabic and Tagged want another match and Wide has gone. The last argument
        // of the won summary, the waves, is left out, since this kind of match has none.
        var match = new MatchSummary(
            new(Versus, IsWon: false),
            [
                new(Four[0]),
                new(Four[1], AgainAnswer.Again),
                new(Four[2], AgainAnswer.Again),
                new(Four[3], AgainAnswer.Gone),
            ],
            Prizes,
            new(80, 3.2f, 3.7f),
            new(new("ticket", 1))
        );
        return screen.With(new Opening { State = ScreenStates.MatchSummary, Begin = () => page.Show(match) });
    }

    /// <summary>
    /// The common way for Won and Lost, which differ only in the outcome they pass.
    /// </summary>
    private static GameObject Over(MatchOutcome outcome)
    {
        var screen = MatchOverScreen.Build(out var page);
        return screen.With(new Opening { State = ScreenStates.MatchOver, Begin = () => page.Show(outcome) });
    }
}

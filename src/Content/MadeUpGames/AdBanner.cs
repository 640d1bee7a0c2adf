using Device;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.MadeUpGames;

/// <summary>Draws the strip that the phone's advertising networks show beside the game.</summary>
public sealed class AdBanner : Component
{
    /// <summary>Above the game's own frame for it.</summary>
    private const int Order = AdLayer.BannerOrder + 1;

    /// <summary>
    /// Seconds for which the strip ignores clicks. It slides in where skills hung in a fight, and a player who still
    /// clicks on these doesn't want to be led away.
    /// </summary>
    private readonly Glimpse _glimpse = new(seconds: 1);

    private GameObject? _strip;

    private static AdDisplay Display => Handset.Current.AdDisplay;

    protected override void OnEnable() => Display.BannerChanged += Redraw;

    protected override void OnDisable() => Display.BannerChanged -= Redraw;

    private GameObject Build(MadeUpGame game) =>
        Canvas("Banner", Order, NarrowScreen)[
            AdLayer.BannerPlace(
                14,
                Image(Panels.Window)
                    .Size(462, 62)
                    .At(At.Bottom)
                    .OnClick(Visit)[
                        Icon(game.Id, 48).At(At.Left, 10, 0),
                        Localized(game.Id, TextStyles.Number, TextAlign.Left).TopBar(28, (68, 6, 96, 0)),
                        Localized($"{game.Id}_text", TextStyles.Small, TextAlign.Left).BottomBar(24, (68, 0, 10, 7)),
                        Localized("advertisement", TextStyles.Small with { Size = 12 })
                            .Size(84, 18)
                            .At(At.TopRight, 8, 6)
                    ]
                    // The strip slides like its frame, which would otherwise stand empty.
                    .Slides(0, -120)
                    .Tune<UiAnimScalable>(static strip => (strip.ToggleRaycast, strip.ToggleActivation) = (true, true))
            )
        ];

    private void Visit()
    {
        if (!_glimpse.IsOver)
            return;
        Display.ClickBanner();
        InfoMessage.Show("no_such_game");
    }

    private void Redraw()
    {
        var before = _strip?.GetInChildren<UiAnimScalable>(inactive: true);
        if (Display.Banner is not { } creative)
        {
            before?.Hide();
            return;
        }
        _strip?.Destroy();
        _strip = Build(MadeUpGame.Of(creative));
        GameObject.Add(_strip);
        var strip = _strip.GetInChildren<UiAnimScalable>()!;
        if (before is { IsShown: true })
            strip.InstantShowed();
        else
        {
            _glimpse.Begin();
            strip.Show();
        }
    }
}

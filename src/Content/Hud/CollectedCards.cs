/*
 * Shows found equipment as a row of cards above play. Dealer builds the row for the main scene and
 * the practice ground, with an InventoryCollectedView that takes its cards from the Views pool.
 * Card builds one such card, hands its parts to InventoryCollectedCardView and sends it back to
 * the same pool when its time is up.
 */
using Oskel;
using Torvik.Content.Skills;
using Torvik.Content.Sounds;
using Torvik.Hud;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>The cards of equipment that the player has just found.</summary>
[Content]
public static class CollectedCards
{
    private const int Order = CanvasLevels.Hud;

    /// <summary>
    /// Seconds for which a card is shown. That is longer than the card of something new is seen, so that the others
    /// don't close up before they have gone too.
    /// </summary>
    private const float SecondsOnScreen = 5;

    /// <summary>
    /// Used for the spacing of the row and again in CardWidth, where 138 + 14 = 152 is the step
    /// from one card to the next. The two must stay equal.
    /// </summary>
    private const float Gap = 14;
    private static readonly Vector2 CardSize = new(138, 172);

    /// <summary>
    /// The order counts: Styles in Card takes its backgrounds from here position by position, and a
    /// new card starts with the first, Common.
    /// </summary>
    private static readonly CardLook[] Looks = [CardLook.Common, CardLook.Rare, CardLook.Epic, CardLook.Legendary];

    /// <summary>
    /// Takes Card as a method to call for new cards, because Card refers back to Views.
    /// </summary>
    public static PoolData Views => Assets.Asset<PoolData>(pool => pool.Reference = Card);

    [InScene(Town.MainScene.Key)]
    [InScene("Practice Ground")]
    [Unseen]
    public static GameObject Dealer()
    {
        // Belongs to the row but is left out of its layout, so the number takes up no card's place
        // and doesn't push the cards aside.
        var queue = Text("", TextStyles.Number).At(At.TopRight, 8, -62).IgnoreLayout();
        var view = new InventoryCollectedView
        {
            CardViewPool = Views,
            CardWidth = CardSize.X + Gap,
            QueueText = queue.Need<Label>(),
        };
        var row = Row(Gap).At(At.Bottom).Named("Collected Cards").With(view)[queue];
        // In the row the sound would take up a gap.
        var sound = GameSounds.Notice.ToObject(out var flick, volume: .5f, pitchDeviation: .06f);
        // The sound is tied to the view's event, so it is played whenever OnShown is raised and
        // needs no call from the cards.
        view.OnShown.Add(flick.PlaySound);
        return new GameObject("Cards")
        {
            new Canvas { Order = Order, TakesPointer = false },
        }.PassesOverPlay(ScreenStates.Cutscene)[SkillButtons.Beside(row, isTall: true), sound];
    }

    public static GameObject Card()
    {
        var icon = Icon("pickaxe", 84).At(At.Center, 0, 2);
        var name = Text("", TextStyles.Small).TopBar(36, (8, 7, 8, 0));
        var level = Text("", TextStyles.Number).At(At.BottomLeft, 13, 36);
        var count = Text("", TextStyles.Number).At(At.BottomRight, 13, 36);
        // The view needs the inner parts of this bar, which are fetched below by the name "Amount"
        // and by the first label found. If the bar's part were renamed, Find would yield nothing
        // and building the card would fail.
        var dust = Bar(Palette.Blue, 0, "", TextStyles.Tiny).BottomBar(21, (11, 0, 11, 12));
        // 32 high and set 28 above the card's upper edge, so it overlaps the card by only 4.
        var badge = Image(Panels.Badge(Palette.Red)).Size(92, 32).At(At.Top, 0, -28)[
            Localized("new_item", TextStyles.Small).Fill((6, 0, 6, 2))
        ];
        var card = Image(Panels.Card(Looks[0]))
            .Size(CardSize.X, CardSize.Y)
            .At(At.Center)[
                Light(Panels.Rays, 190, Color.White.WithAlpha(.35f)).At(At.Center).Turns(14),
                icon,
                name,
                level,
                count,
                dust,
                badge
            ]
            .With(new CanvasGroup { TakesPointer = false });
        return new GameObject("Collected Card")
        {
            new ReturnToPool { Data = Views, Delay = SecondsOnScreen },
            new InventoryCollectedCardView
            {
                Card = card,
                Background = card.Need<Image>(),
                IconImage = icon.Need<Image>(),
                NameText = name.Need<Label>(),
                LevelText = level.Need<Label>(),
                ProgressBar = dust.Find("Amount")!.Need<Image>(),
                DustText = dust.GetInChildren<Label>()!,
                CardsCountText = count.Need<Label>(),
                NewBadge = badge,
                Styles = [.. Looks.Select(Panels.Card)],
            },
        }.Size(CardSize.X, CardSize.Y)[card];
    }
}

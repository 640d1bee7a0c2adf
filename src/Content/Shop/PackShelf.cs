/*
 * Builds a scrolling row of cards, one for each pack on offer, with arrows and dots to move
 * through it. Build wraps every offer in a Pack, which owns the card, its page and its floating
 * picture, and then adds an OfferDrawer to the shelf for each page. Draw turns the ware on a page
 * into the card's contents, and a press on its pay button goes back through Page.Wish with the
 * middle of the card.
 */
using Torvik.Shop;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.PagePieces;
using static Torvik.Content.ScreenParts;
using static Torvik.Content.Shop.ShopPieces;

namespace Torvik.Content.Shop;

/// <summary>Packs side by side, the newest in the middle. They are sold like all wares outside the shelves.</summary>
internal static class PackShelf
{
    private const float Width = 430;
    private const float Height = 176;
    /// <summary>
    /// The picture begins at 18 and ends at 138, and the texts in Draw begin at 152. A picture more
    /// than 14 units wider would run into them.
    /// </summary>
    private const float PictureSize = 120;

    /// <param name="first">The pack that is revealed.</param>
    public static GameObject Build(IReadOnlyList<Offer> offers, out GameObject first)
    {
        // The array is needed because packs is gone through several times. A bare Select would
        // make new packs each time, and the cards in the row would then have other pages and
        // pictures than the drawers and the activator.
        var packs = offers.Select(static offer => new Pack(offer)).ToArray();
        var row = Row(14).FitContent().At(At.Left)[packs.Select(static pack => pack.Card)];
        var scroll = new HorizontalScroll { Content = row, SelectLastOnEnable = true };
        var shelf = Column(8).Stretch()[
            Heading("shop_packs", Localized("packs_once", TextStyles.Small)),
            Box().Size(0, Height)[
                Box()
                    .Fill()
                    .With<Mask>()
                    .With(scroll)
                    .With(new ArmatureActivator { Armatures = [.. packs.Select(static pack => pack.Picture)] })[row],
                ScreenPieces.PageArrows(scroll).Fill((-12, 0, -12, 0))
            ],
            Box().Size(0, 26)[ScreenPieces.PageDots(scroll).At(At.Center)]
        ];
        foreach (var pack in packs)
            shelf.Add(
                new OfferDrawer
                {
                    Offer = pack.Offer,
                    Page = pack.Page,
                    LeavesWhenSold = true,
                }
            );
        // There must be at least one offer, as an empty list throws here.
        first = packs[0].Card;
        return shelf;
    }

    /// <summary>
    /// A ware that is gone gets a stamp in place of the pay button and loses its chances mark.
    /// Otherwise the first prize that has a mark supplies the only one shown.
    /// </summary>
    private static GameObject Draw(Ware ware, Offer offer, Action<Vector2> buy)
    {
        // The pay button's handler asks this card for its middle at the moment of the press, so
        // the point is right even after the row has been scrolled.
        var card = Image(Panels.Card(CardLook.Stock)).Fill();
        return card[
            Light(Panels.Glow, 170, CardLook.Legendary.Frame.WithAlpha(0.5f)).At(At.Left, -4),
            Localized(ware.Name, TextStyles.Number, TextAlign.Left).TopBar(30, (152, 16, 14, 0)),
            Text(
                    string.Join("   ", offer.Prizes.Select(static prize => prize.InLine())),
                    TextStyles.Number,
                    TextAlign.Left
                )
                .TopBar(30, (152, 52, 14, 0)),
            ware.IsGone
                ? Stamp("ware_gone").Size(140, 46).At(At.BottomRight, 18, 22)
                : PayButton(ware.Payment, () => buy(card.Rect.Middle)).Size(170, 54).At(At.BottomRight, 16, 18),
            ware.IsGone
                ? null
                : offer
                    .Prizes.Select(ChancesMark)
                    .FirstOrDefault(static mark => mark is not null)
                    ?.At(At.BottomRight, 196, 30)
        ];
    }

    private sealed class Pack
    {
        /// <summary>
        /// Page and Picture are set by their initializers before this body runs, so the card can
        /// use them. The icon lies beside the drawn part and not in it, so a redraw of the ware
        /// leaves the floating picture alone.
        /// </summary>
        public Pack(Offer offer)
        {
            Offer = offer;
            Card = Box()
                .Size(Width, Height)[
                    Page.Part(static ware => ware, ware => Draw(ware, offer, Page.Wish)),
                    Icon(offer.Icon, PictureSize).At(At.Left, 18).Center().With(Picture)
                ]
                .With(Page);
        }

        public Offer Offer { get; }
        public GameObject Card { get; }
        public Page<Ware, Vector2> Page { get; } = new();

        /// <summary>The pack's picture, which moves while this pack is the chosen one.</summary>
        public Floating Picture { get; } =
            new()
            {
                Turn = 3,
                Breath = 0.03f,
                Period = 2.4f,
            };
    }
}

/*
 * Builds the window that sells the premium lease and reports the player's choice through a page.
 * The caller gives the page a PassWare, from which Pass draws the picture, prizes and texts. The
 * page's wishes carry the answer back: true from the purchase, false from either button that
 * declines. The window neither hides itself nor hands out prizes; that is left to whoever holds
 * the page.
 */
using Torvik.Content.Shop;
using Torvik.Shop;
using Torvik.Shop.Purchases;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.PagePieces;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Pass;

/// <summary>The premium lease with all that hangs on it, in the colours of its season.</summary>
public static class PassOfferWindow
{
    private const int Order = CanvasLevels.Windows;
    private const float CardSize = 98;

    /// <summary>The window is seen while the object is active.</summary>
    /// <param name="page">Tell it what to show. It wishes true once the lease is bought, and false to be put away.</param>
    public static GameObject Build(out Page<PassWare, bool> page)
    {
        // Lambdas cannot capture an out parameter, so the buttons below use this local, which is
        // the same page.
        var shown = page = new Page<PassWare, bool>();
        var close = IconButton("close", Palette.Red, 52, () => shown.Wish(false));
        // The label is empty because the purchase component gets it as its PriceText. A wish of
        // true comes from OnBought, not from the click itself.
        var buy = Button("", Palette.Green).Size(250, 70).With<ChosenByHand>();
        buy.Add(
            new NonConsumableButtonIAP
            {
                ProductNode = ShopProducts.PremiumLease,
                PriceText = buy.GetInChildren<Label>(),
                OnBought = { () => shown.Wish(true) },
            }
        );
        return Canvas("Premium Lease", Order, NarrowScreen)[
            Veil,
            Box().With<SafeArea>()[
                Image(Panels.Banner)
                    .Size(720, 600)
                    .At(At.Center, 0, -14)[
                        shown.Part(static pass => pass, Pass),
                        Row(18, along: 0.5f).Across(0.5f).BottomBar(72, (24, 0, 24, 30))[
                            ActionButton("not_now", Palette.Navy, () => shown.Wish(false)).Size(250, 70),
                            buy
                        ],
                        close.At(At.TopRight, -12, -12)
                    ]
                    .Pops()
                    .WithItsScreen()
                    .WithSounds()
            ]
        ]
            .With(shown)
            .WithKeys(close.Need<Button>());
    }

    /// <summary>
    /// Draws the part of the window that depends on the ware; the buttons stay outside it and are
    /// built once.
    /// </summary>
    private static GameObject Pass(PassWare pass)
    {
        var look = PassLook.Of(pass.Season);
        // Rows are placed by fixed distances from the top, so a change of CardSize can make them
        // collide. The strip of prizes starts at 318 and is 98 * 1.1 = 107.8 high, ending at
        // 425.8, just above the last text at 440. A ware without a text of its own shows
        // premium_promise instead.
        return Box()[
            Light(Panels.Rays, 520, look.Seal.WithAlpha(0.6f)).At(At.Top, 0, -100).Center().Turns(6),
            Icon(look.Icon, 160)
                .At(At.Top, 0, 64)
                .Center()
                .With<Floating>(seal => (seal.Turn, seal.Period) = (1.6f, 3)),
            Image(Panels.Ribbon(look.Head)).Size(560, 76).At(At.Top, 0, -24)[
                Localized("premium_lease", TextStyles.Title).Fill((58, 0, 58, 15))
            ],
            Localized(pass.Season, TextStyles.Gold).TopBar(34, (40, 234, 40, 0)),
            Text(pass.Text.Length > 0 ? pass.Text : Say("premium_promise"), TextStyles.Number)
                .TopBar(30, (40, 274, 40, 0)),
            Box().TopBar(CardSize * 1.1f, (30, 318, 30, 0)).With<Mask>()[
                Box().With<RollView>(strip => strip.Step = CardSize + 10)[
                    pass.Prizes.Select(static prize => PrizeCard(prize, CardSize).At(At.Left))
                ]
            ],
            Text($"+ {ShopBanners.Brings(pass)}", TextStyles.Number).TopBar(30, (40, 440, 40, 0))
        ];
    }
}

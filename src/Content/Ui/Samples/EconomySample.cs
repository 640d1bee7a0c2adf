using Torvik.Content.Economy;
using Torvik.Economy;
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>A chest that pays all the time, in coins that are worth nothing, to judge their flight by: start the program with --scene "Economy Sample".</summary>
[Content]
public static class EconomySample
{
    [InScene("Economy Sample")]
    public static GameObject Build()
    {
        var bar = Row(30)
            .FitContent()
            .At(At.TopRight, 24, 20)[
                CurrencyPlates.Plate(Currencies.MatchCoins, 150),
                CurrencyPlates.Plate(Currencies.Gems, 112)
            ]
            .AsTopBar(out var flights);
        return Canvas("Economy")[
            SampleParts.Backdrop,
            bar,
            Icon("chest", 190).At(At.Center, -260, -120).Center().With<SampleTill>(),
            flights
        ];
    }

    private sealed class SampleTill : Component
    {
        private const float Interval = 3.5f;

        protected override void OnStart()
        {
            Sell();
            Every(Interval, Sell);
        }

        private void Sell() => Currencies.MatchCoins.AddWithAnimation(120, Rect.Middle);
    }
}

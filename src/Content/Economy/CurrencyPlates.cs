using Oskel;
using Torvik.Content.Sounds;
using Torvik.Economy;
using static Kits.Ui;

namespace Torvik.Content.Economy;

/// <summary>How balances are shown, and what flies to them.</summary>
public static class CurrencyPlates
{
    /// <summary>A balance that icons can fly to.</summary>
    public static GameObject Plate(CurrencyNode currency, float width) =>
        Image(Panels.Plate)
            .Tune<Image>(static plate => plate.TakesPointer = false)
            .Named($"{currency.Id} Plate")
            .Size(width, 40)[
                Icon(currency.Icon, 44).At(At.Left, -12).Center().As(out var icon),
                Text("0", TextStyles.Number).Fill((34, 0, 12, 0)).Out<Label>(out var amount)
            ]
            .With<CurrencyLabel>(label =>
            {
                label.CurrencyNode = currency;
                label.OverrideFormat = "{0:N0}";
                label.IconObject = icon;
                label.Text = amount;
            });

    /// <summary>
    /// Makes a part of the screen the bar that <see cref="TopBarView"/> looks for labels in. Put the layer of flying
    /// icons over everything else of the same canvas.
    /// </summary>
    public static GameObject AsTopBar(this GameObject bar, out GameObject flights)
    {
        var flight = new IconFlight
        {
            Size = 46,
            Duration = 1,
            LongestStream = .9f,
            Spread = 125,
            Bend = 190,
            Glow = Panels.Glow,
        };
        flights = new GameObject("Flying Icons") { flight }.Fill();
        var arrival = GameSounds.Coin.ToObject(out var sound, volume: .7f, pitchDeviation: .01f);
        arrival.Add(new RisingPitch { Pause = .35f, HighestStep = 3 });
        bar.Add(arrival);
        bar.Add(new TopBarView { Flight = flight, ArrivalSound = sound });
        return bar;
    }
}

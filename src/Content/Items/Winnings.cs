using Oskel;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Items;
using static Kits.Ui;

namespace Torvik.Content.Items;

/// <summary>
/// Things other than money that the player has got fly into the bag under the purse, whichever screen is open.
/// </summary>
[Content]
public static class Winnings
{
    private const float BagSize = 72;

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Build()
    {
        var screen = WonCards.Build(out var shower).WithRinging(out var ring);
        var bag = Image(Panels.Badge(Palette.Navy)).Size(BagSize, BagSize).At(At.TopRight, 28, 78).Center()[
            Icon("backpack", BagSize * .72f).At(At.Center, 0, 1)
        ];
        screen.Add(GameSounds.Reward.ToObject(out var leap, volume: .7f));
        screen.Add(GameSounds.Notice.ToObject(out var landing, volume: .6f, pitchDeviation: .05f));
        shower.Turned.Add(card => ring(card.Rarity));
        shower.Arrived.Add(_ => landing.PlaySound());
        var view = new WinningsView { Shower = shower, Bag = bag };
        view.OnShown.Add(leap.PlaySound);
        return screen[Box().With<SafeArea>()[bag]].With(view);
    }
}

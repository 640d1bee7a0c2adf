using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Multiplayer;
using Torvik.StandingStill;
using Torvik.Town;

namespace Torvik.Content.Matches;

/// <summary>Places at which one side of a match trades. The other side has its own.</summary>
[Content]
public static class MatchStalls
{
    private const float SignHeight = 4.4f;
    private const float Radius = 2.1f;

    /// <summary>
    /// A stall that turns ore into tokens as soon as a player stands here, and tokens into sharper tools.
    /// </summary>
    public static GameObject Tools(int team)
    {
        var shop = new ShopController { SellCurrency = Currencies.MatchCoins };
        return new GameObject("Match tools")
        {
            shop,
            StandingPlaces
                .Make(default, Radius, new UiTrigger { State = ScreenStates.MatchTools })
                .WithSign(
                    "coin",
                    SignHeight,
                    static () => PlayerFacade.Instance?.Backpack is { } pack && pack.Count > pack.Size / 2
                )
                .With(new ShopUiTrigger { ShopController = shop, SellMode = ShopUiTrigger.Mode.AutoSell })
                .As(out var counter),
            new OpenForSide { Team = team, Counter = counter },
        };
    }

    /// <summary>A stall that lends clerks for one night. They come out beside it.</summary>
    /// <param name="exit">The place where clerks come out, seen from where the player stands.</param>
    public static GameObject Agency(int team, Vector3 exit)
    {
        var items = TempWages.Agency;
        return new GameObject("Temp agency")
        {
            new MinionSpawnShop { CurrencyNode = Currencies.MatchCoins },
            new GameObject("Way out", at: exit)
            {
                new NetworkObject(),
                new TeamMember { Team = team },
                new NetworkEnemyFactory { DropCurrency = Currencies.MatchCoins },
                new MinionSpawner { Items = items },
            },
            // On the counter: players would take wages on the ground for a find.
            new GameObject("Wages", at: new(0, 1.65f, -3.1f), size: new(.5f))
            {
                new MeshRenderer { Model = MatchCoins.Heap },
            },
            StandingPlaces
                .Make(default, Radius, new UiTrigger { State = ScreenStates.Temps })
                .WithSign("rake", SignHeight, () => Currencies.MatchCoins.CanAfford(items.Items[0].Price))
                .As(out var counter),
            new OpenForSide { Team = team, Counter = counter },
        };
    }
}

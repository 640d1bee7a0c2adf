/*
 * Checks what chests ask of the player and what they give him, each test in a TestGame of its own
 * that is disposed at its end. The first three look at the offer: its price out of the remote
 * config, the focus of its window's buttons, and how much the player still lacks. The others add a
 * crate or a ChestRewardDropper and move simulated time on with Step and RunFor. The dropper gets
 * its tokens from the MakeToken callback, which lets a test count them or keep them to see where
 * they land.
 */
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Content.Hero;
using Torvik.Content.PlaceKit;
using Torvik.Items;
using Torvik.Levels;
using Torvik.Luck;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Luck.Tests;

public sealed class ChestTests
{
    /// <summary>
    /// A negative number is not taken as a price: the parcel then costs 2, which is also what an
    /// empty purse lacks in the test of the buying player below. A told 0 stays 0 and does not fall
    /// back to 2.
    /// </summary>
    [Theory]
    [InlineData("5", 5)]
    [InlineData("0", 0)]
    [InlineData("-1", 2)]
    public void AReleasedGameIsToldWhatAParcelCostsOrThatOnlyAFilmOpensIt(string told, int price)
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig { ["parcel_price"] = told };
        var offer = Chests.Parcel("parcel").Need<AdsChest>().Offer;
        Assert.Equal((price, true), (offer.Price!.Amount, offer.HasFilm));
    }

    [Fact]
    public void ItsWindowMakesRoomForTheEquipment()
    {
        using var game = new TestGame();
        var window = game.Add(ChestWindow.Build(out var page));
        ScreenStates.Gameplay.ResetToState();
        page.Show(new(new("jam_crate", [new("gem", 5)], null, HasFilm: false, IsFilmFree: false, [1, 0, 0, 0])));
        var keys = window.GetInChildren<ButtonFocus>(inactive: true)!;

        // Going to the equipment and back shows that the buttons lose their focus while that
        // screen is open and regain it without a new Show.
        foreach (var (state, isSeen) in new[] { (ScreenStates.Inventory, false), (ScreenStates.Gameplay, true) })
        {
            state.ChangeAndRegister();
            game.RunFor(1);
            Assert.Equal(isSeen, keys.IsActive);
        }
    }

    [Fact]
    public void APlayerWhoBuysWhatHeLacksSeesThatHeCanPayNow()
    {
        using var game = new TestGame();
        game.Add(Chests.Window());
        var parcel = Chests.Parcel("parcel");
        game.Add(
            new GameObject("Cave")
            {
                new SaveContainerContext { DataKey = "cave" },
                parcel,
            }
        );
        var chest = parcel.Need<AdsChest>();
        game.Step();
        Currencies.NestEggs.Value = 0;
        chest.Trigger.OnSelected.Raise();
        Assert.Equal(2, Missing());
        Currencies.NestEggs.Value = 2;
        // Nothing is selected or stepped between the two looks, so the open page has to follow the
        // purse by itself: 2 - 0 = 2, then 2 - 2 = 0.
        Assert.Equal(0, Missing());

        static int Missing() => ChestPanel.Instance!.Page.Shown!.Offer!.Price!.Missing;
    }

    [Fact]
    public void ABossesChestOpensByItselfAndGoes()
    {
        using var game = new TestGame();
        var crate = Chests.JamCrate("crate");
        var chest = crate.Need<AdsChest>();
        var acquired = 0;
        chest.IsBossChest = true;
        chest.RewardSuccessfullyAcquired.Add(() => acquired++);
        crate.WithEffects(Rarity.Epic);
        var more = new CollectableDropper { CollectableAsset = TurboBottles.TurboBottlePool };
        crate.Add(more);
        crate.Add(new AdsChestCollectableDropper());
        game.Add(
            new GameObject("Cave")
            {
                new SaveContainerContext { DataKey = "cave" },
                crate,
            }
        );

        game.Step();
        // After one step the crate hangs 5 to 20 above the ground. After 3.5 seconds more it lies
        // at height 0 with its trigger off and has given nothing; a second later it has given
        // once.
        Assert.InRange(crate.Transform.Position.Y, 5, 20);
        game.RunFor(3.5f);
        Assert.Equal((0, 0, false), (acquired, crate.Transform.Position.Y, chest.Trigger.IsActive));
        game.RunFor(1);
        Assert.Equal((1, 1), (acquired, more.DroppedCount));
        game.RunFor(14);
        Assert.True(crate.IsDestroyed);
    }

    public static TheoryData<ChestRewardDropAnimationBase> Animations =>
        [
            new ChestRewardDropClassicAnimation(),
            new ChestAnimationSortByRarity { DelayBetweenDrops = 0 },
            new BonusCaveWheelDropAnimation { ScaleChestDown = true },
        ];

    [Theory]
    [MemberData(nameof(Animations))]
    public void HoweverThingsLeaveItAllOfThemArrive(ChestRewardDropAnimationBase animation)
    {
        using var game = new TestGame();
        var lid = new GameObject("Lid");
        var (thrown, isOver) = (0, false);
        var dropper = new ChestRewardDropper
        {
            Lid = lid.Transform,
            Ray = new PointLight(),
            Colors = new Color[4],
            ChestDropAnimation = animation,
            MakeToken = _ =>
            {
                thrown++;
                return new GameObject("Token") { new PassExpOrb() };
            },
        };
        game.Add(new GameObject("Chest", size: new(3)) { lid, dropper });

        dropper.Drop([new("gem"), new("card", 1, Rarity.Epic), new("card", 1, Rarity.Legendary)], () => isOver = true);
        game.RunFor(8);
        Assert.Equal((3, true), (thrown, isOver));
        // The chest starts at size 3 and ends at 1 only under a ChestAnimationSortByRarity that
        // has ScaleChestDown set; otherwise it must have its old size.
        Assert.Equal(
            animation is ChestAnimationSortByRarity { ScaleChestDown: true } ? 1 : 3,
            dropper.Transform.LocalScale.X,
            .01f
        );
    }

    [Fact]
    public void ThingsLandInTurnWhereTheyAreToldUnlessThereIsNoGround()
    {
        using var game = new TestGame();
        game.Add(new NavSurface { Size = new(40, 10, 40), Floor = static (_, _) => 0 });
        Transform[] places =
        [
            .. new[] { -5, 5, 90 }.Select(x => game.Add(new GameObject("Place", at: new(x, 0, 0))).Transform),
        ];
        var tokens = new List<GameObject>();
        var dropper = new ChestRewardDropper
        {
            Lid = new GameObject("Lid").Transform,
            Ray = new PointLight(),
            Colors = new Color[4],
            ChestDropAnimation = new ChestRewardDropClassicAnimation { Spread = 0 },
            DropPoints = places,
            MakeToken = _ =>
            {
                tokens.Add(new GameObject("Token") { new PassExpOrb() });
                return tokens[^1];
            },
        };
        game.Add(new GameObject("Chest") { dropper });
        game.Step();
        dropper.Drop([new("gem"), new("gem"), new("gem"), new("gem")], static () => { });
        game.RunFor(1.5f);

        // Four things share three places. The surface is 40 wide, so x = 90 has no ground and the
        // third thing lands by the chest at 0, while the fourth begins again with the first place.
        // Spread 0 keeps them on the spot.
        Assert.Equal([-5, 5, 0, -5], tokens.Select(static token => MathF.Round(token.Transform.Position.X)));
    }
}

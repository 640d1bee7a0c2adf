using Torvik.Content.Economy;
using Torvik.Content.Models;
using Torvik.Hero;
using Torvik.Hero.Presence;
using Torvik.Items;
using Torvik.Lighting;
using Torvik.Offers;
using Torvik.Places;
using Torvik.Travel;

namespace Torvik.Content.Town;

/// <summary>What the player can do in town and caves besides digging, and the lamp that each place lights or dims.</summary>
public static class PlayerInTown
{
    /// <summary>Underground the lamp shows the way.</summary>
    public static readonly PlayerLight.Settings LampOn = new()
    {
        HeadLight = new() { Color = Color.Hex(0xFFE0A8), Intensity = 2.7f },
    };

    /// <summary>Ice, sand and daylight throw it back.</summary>
    public static readonly PlayerLight.Settings LowLamp = new()
    {
        HeadLight = new() { Color = Color.Hex(0xFFC890), Intensity = 1.1f },
    };

    public static readonly PlayerLight.Settings LampOff = new();

    public static void Abilities(GameObject player)
    {
        player.Add(
            new PlayerUiTriggerInteractor
            {
                DefaultState = ScreenStates.Gameplay,
                WorkingOnStates = [ScreenStates.Gameplay],
                TimeToPopUp = .6f,
            }
        );
        player.Add(new TeleportTrigger());
        player.Add(new RestInTown());
        AddBackpack(player);
        if (player.GetInChildren<PointLight>(inactive: true) is not { } lamp)
            return;

        lamp.GameObject.Add(new LightManipulator().As(out var light));
        player.Add(Glare().Out(out Halo glare));
        lamp.GameObject.Add(
            new PlayerLight
            {
                HeadLight = light,
                Flare = glare,
                InitSettings = LampOn,
            }
        );
    }

    private static GameObject Glare() =>
        new("Glare")
        {
            new OnBone { Joint = J.Head, Place = new(0, .74f, .56f) },
            new Halo { Color = Color.Hex(0xFFE9B8), Radius = .55f },
        };

    private static void AddBackpack(GameObject player)
    {
        var load = new GameObject("Load")
        {
            new OnBone { Joint = J.Pack, Place = Digger.LoadPlace },
        };
        player.Add(load);
        player.Add(
            new Backpack
            {
                Node = Upgrades.Backpack,
                ItemsHolder = load,
                InitSize = 90,
                OreScale = new(.62f),
                // Close above each other: a full load may not hide where the player goes.
                Spacing = new(.24f, .15f, .2f),
            }
        );
        player.Add(new BackpackDataLoader());
        player.Add(new WayOutOfRocks());
        player.Add(new PackHop());
        player.Add(new PackGrowth());
        player.Add(new DressHop());
    }
}

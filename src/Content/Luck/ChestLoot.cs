using Oskel;
using Torvik.Collectables;
using Torvik.Content.Hero;
using Torvik.Content.Items;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Items;
using Torvik.Levels;
using Torvik.Lighting;
using Torvik.Luck;

namespace Torvik.Content.Luck;

/// <summary>How things leap out of any chest, lie in front of it and fly to the player.</summary>
internal static class ChestLoot
{
    private const float DropSeconds = .55f;
    private const float Patience = 1.5f;

    /// <summary>
    /// Seconds by which the flight of an item is longer, by <see cref="Rarity"/>: the best takes its time, so that
    /// everybody sees it come.
    /// </summary>
    private static readonly float[] Longer = [0, 0, .2f, .5f];

    /// <param name="lid">The chest's lid; null for chests without one.</param>
    /// <param name="ray">The ray takes the colour of the item that leaves the chest.</param>
    /// <param name="animation">The order of the items; null to sort them by rarity.</param>
    public static ChestRewardDropper WithLoot(
        this GameObject chest,
        Transform? lid,
        PointLight ray,
        ChestRewardDropAnimationBase? animation = null
    )
    {
        var flare = new Halo { Brightness = 0, Radius = 3.4f };
        var blink = new FlareBlink { Flare = flare };
        chest.Add(new GameObject("Flare", at: new(0, 1.3f, 0)) { flare, blink });
        chest.WithRinging(out var ring);
        var dropper = new ChestRewardDropper
        {
            Lid = lid,
            Ray = ray,
            Flare = blink,
            MakeToken = Token,
            Colors = [.. Enum.GetValues<Rarity>().Select(static rarity => rarity.Light())],
            ChestDropAnimation = animation ?? new ChestAnimationSortByRarity(),
            OnThrown = { rarity => ring(rarity) },
        };
        chest.Add(dropper);
        return dropper;
    }

    private static GameObject Token(Prize prize)
    {
        var rarity = prize.Rarity ?? Rarity.Common;
        var color = rarity.Light();
        var model = prize.Icon switch
        {
            "gem" => Prizes.Gem,
            "tea" => Prizes.Tea,
            "bolt" => TurboBottles.BottleModel,
            _ => Prizes.Cards,
        };
        return new("Prize")
        {
            new GameObject("Model", size: new(1.5f))
            {
                new MeshRenderer { Model = model },
                new Hovering(),
            },
            new Halo { Color = color, Radius = rarity >= Rarity.Epic ? 2 : 1 },
            new Trail
            {
                // Other items draw a trail only on their way to the player.
                Enabled = rarity >= Rarity.Epic,
                Lifetime = .25f,
                Width = .2f,
                Color = color.WithAlpha(.7f),
            }.As(out var trail),
            GameSounds.ItemLands.ToObject(out var lands, volume: .7f),
            new PassExpOrb
            {
                Trail = trail,
                DropSeconds = DropSeconds + Longer[(int)rarity],
                Patience = Patience + Longer[(int)rarity],
                OnLanded = { lands.PlaySound },
            },
        };
    }
}

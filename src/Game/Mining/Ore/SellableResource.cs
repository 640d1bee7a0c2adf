using Oskel;
using Torvik.HardMode;

namespace Torvik.Mining;

/// <summary>Something that Barnaby buys: ore from rocks, trophies from monsters. Saves know it by its name.</summary>
public abstract class SellableResource : ConfigAsset
{
    /// <summary>The multiplier of all prices.</summary>
    public FloatRemoteValue CoinMultiplier { get; set; } = new("coin_multiplier", 1) { Least = .01f };

    /// <summary>The pool of its loose pieces.</summary>
    public PoolData PoolData { get; set; } = null!;

    /// <summary>What a piece sells for in normal mode.</summary>
    public int BasePrice { get; set; }

    /// <summary>What it sells for at hard mode's levels, the first being level 1.</summary>
    public int[] DifficultyPrice { get; set; } = [0];

    /// <summary>The icon's name, for images and inside texts.</summary>
    public string Icon { get; set; } = "";

    /// <summary>A loose piece.</summary>
    public Model OreMesh { get; set; } = null!;

    /// <summary>The colour of the pieces, and of everything that shows this kind.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>A piece of it lands in the backpack.</summary>
    public ISoundAsset? CollectedSound { get; set; }

    /// <summary>What a piece that is dug out now will sell for. Never a debt, whatever the remote multiplier says.</summary>
    public int Price
    {
        get
        {
            var level = HardModeController.Level;
            var price = level < 1 ? BasePrice : DifficultyPrice[Math.Min(level, DifficultyPrice.Length) - 1];
            var value = MathF.Ceiling(CoinMultiplier.Value * price);
            return value >= int.MaxValue ? int.MaxValue : Math.Max(0, (int)value);
        }
    }
}

/// <summary>What monsters drop.</summary>
public sealed class TrophySettings : SellableResource;

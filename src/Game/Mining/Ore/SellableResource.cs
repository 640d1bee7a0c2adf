using Oskel;
using Torvik.HardMode;

namespace Torvik.Mining;

/// <summary>
/// Something that Barnaby buys: ore from rocks, or trophies from monsters. It is saved under its name.
/// </summary>
public abstract class SellableResource : ConfigAsset
{
    /// <summary>The multiplier of all prices.</summary>
    public FloatRemoteValue CoinMultiplier { get; set; } = new("coin_multiplier", 1) { Least = .01f };

    /// <summary>The pool of its loose pieces.</summary>
    public PoolData PoolData { get; set; } = null!;

    /// <summary>The price of a piece in normal mode.</summary>
    public int BasePrice { get; set; }

    /// <summary>The price of a piece at each level of hard mode, from level 1.</summary>
    public int[] DifficultyPrice { get; set; } = [0];

    /// <summary>The icon's name, for images and inside texts.</summary>
    public string Icon { get; set; } = "";

    /// <summary>The model of a loose piece.</summary>
    public Model OreMesh { get; set; } = null!;

    /// <summary>The colour of the pieces, and of everything that shows this kind.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The sound when a piece lands in the backpack.</summary>
    public ISoundAsset? CollectedSound { get; set; }

    /// <summary>
    /// The price of a piece that is dug out now. It is never below 0, whatever the remote multiplier is.
    /// </summary>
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

/// <summary>A thing that monsters leave.</summary>
public sealed class TrophySettings : SellableResource;

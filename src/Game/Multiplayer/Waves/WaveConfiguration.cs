using Orlith;

namespace Torvik.Multiplayer;

/// <summary>The parts of a series of waves, as a remote text can give them.</summary>
public static class WaveConfiguration
{
    public class Config
    {
        /// <summary>Seconds to the first wave, and from each to the next.</summary>
        public int Delay { get; set; } = 30;

        /// <summary>Null in a text that doesn't speak of waves.</summary>
        public List<Wave>? Waves { get; set; }
    }

    public sealed class Wave
    {
        [SerializeToJsonAs("E")]
        public List<Enemy> Enemies { get; set; } = [];

        /// <summary>What it brings for the season once it is beaten.</summary>
        [SerializeToJsonAs("X")]
        public int Exp { get; set; }
    }

    /// <summary>A number of enemies of one kind.</summary>
    public sealed class Enemy : EnemyTemplateStats
    {
        /// <summary>Its place among the kinds that may come. One that isn't there leaves it to chance.</summary>
        [SerializeToJsonAs("id")]
        public int Index { get; set; }

        [SerializeToJsonAs("qt")]
        public int Amount { get; set; } = 1;
    }
}

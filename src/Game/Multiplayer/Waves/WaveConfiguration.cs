using Orlith;

namespace Torvik.Multiplayer;

/// <summary>The parts of a series of waves, in the form of a remote text.</summary>
public static class WaveConfiguration
{
    public class Config
    {
        /// <summary>Seconds until the first wave, and between two waves.</summary>
        public int Delay { get; set; } = 30;

        /// <summary>The waves; null in a text without them.</summary>
        public List<Wave>? Waves { get; set; }
    }

    public sealed class Wave
    {
        [SerializeToJsonAs("E")]
        public List<Enemy> Enemies { get; set; } = [];

        /// <summary>The experience for the season once the wave is beaten.</summary>
        [SerializeToJsonAs("X")]
        public int Exp { get; set; }
    }

    /// <summary>A number of enemies of one kind.</summary>
    public sealed class Enemy : EnemyTemplateStats
    {
        /// <summary>
        /// The place of the kind among those that may come. With a number that isn't there, the kind is drawn at
        /// random.
        /// </summary>
        [SerializeToJsonAs("id")]
        public int Index { get; set; }

        [SerializeToJsonAs("qt")]
        public int Amount { get; set; } = 1;
    }
}

using Torvik.Economy;

namespace Torvik.Multiplayer;

/// <summary>One way to play a match.</summary>
public sealed class MultiplayerGameConfig : ConfigAssetWithId
{
    private static readonly PerGame<MultiplayerGameConfig?> Played = new();

    /// <summary>The mode that is being played; null outside of matches.</summary>
    public static MultiplayerGameConfig? Active
    {
        get => Played.Value;
        set => Played.Value = value;
    }

    /// <summary>Names the mode to servers and in reports.</summary>
    public string GameName { get; set; } = "Test_Room";

    public CurrencyNode Tickets { get; set; } = null!;

    /// <summary>What the entry costs in <see cref="Tickets"/>.</summary>
    public IntRemoteValue RequiredTickets { get; set; } = new("");

    public int Price => RequiredTickets.Value;
}

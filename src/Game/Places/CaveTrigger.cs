namespace Torvik.Places;

/// <summary>The inside of a cave, or a part of it.</summary>
public sealed class CaveTrigger : VisitedPlace
{
    private static readonly PerGame<Visits> All = new(static () => new Visits());
    private static readonly PerGame<GraphicsSet?> Latest = new();

    /// <summary>True if the player is in any cave.</summary>
    public static bool IsPlayerInCave => All.Value.AreAny;

    /// <summary>The light of the cave that was entered last. It stays after the player has left.</summary>
    public static GraphicsSet? CurrentSet => Latest.Value;

    /// <summary>Raised whenever the player enters or leaves one of the volumes.</summary>
    public static event Action? PlayerLocationChanged
    {
        add => All.Value.Changed += value;
        remove => All.Value.Changed -= value;
    }

    public required GraphicsSet Set { get; set; }

    private protected override Visits OfKind => All.Value;

    protected override void OnEntered()
    {
        base.OnEntered();
        Set.Apply();
        Latest.Value = Set;
    }
}

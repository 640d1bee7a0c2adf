namespace Torvik.Places;

/// <summary>The inside of a bonus cave, which is visited once for what lies in it.</summary>
public sealed class BonusCaveTrigger : VisitedPlace
{
    private static readonly PerGame<Visits> All = new(static () => new Visits());

    public static bool IsPlayerIn => All.Value.AreAny;

    /// <summary>Raised whenever the player enters or leaves one.</summary>
    public static event Action? PlayerLocationChanged
    {
        add => All.Value.Changed += value;
        remove => All.Value.Changed -= value;
    }

    public static event Action? PlayerEnteredCave
    {
        add => All.Value.Entered += value;
        remove => All.Value.Entered -= value;
    }

    private protected override Visits OfKind => All.Value;
}

namespace Torvik.Multiplayer;

/// <summary>
/// Tells the parts of the screen what goes on in a match. <see cref="Show"/> can be called as often as anything
/// changes.
/// </summary>
public sealed class MatchHudView : Component, IShows<MatchView>
{
    public required LivingList<FellowView> Fellows { get; init; }
    public required LivingList<NexusView> Nexuses { get; init; }
    public required LivingList<PlaceView> Places { get; init; }
    public required WavesPanel Waves { get; init; }
    public required TakingOverView TakingOver { get; init; }

    public void Show(MatchView match)
    {
        Fellows.Show(match.Fellows);
        Nexuses.Show(match.Nexuses);
        Places.Show(match.Places ?? []);
        Waves.GameObject.Active = match.Waves is not null;
        if (match.Waves is { } waves)
            Waves.Show(waves);
        TakingOver.SetProgress(match.TakenOver);
    }
}

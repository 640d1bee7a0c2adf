using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>Players who come into a match see the whole place for a moment, and read what to do there.</summary>
public sealed class FirstLook : Component
{
    private const int OverviewPriority = 50;
    private const float OverviewSeconds = 3;
    private const float ReadingSeconds = 5;

    /// <summary>Seconds in which the window vanishes that has hidden the loading place.</summary>
    private const float SecondsToArrive = .4f;

    /// <summary>The place with all that stands in it.</summary>
    public required GameObject Place { get; init; }
    public required OpeningBanner Opening { get; init; }

    protected override void OnStart() => Run(LookRound());

    private IEnumerator<Wait> LookRound()
    {
        var overview = Place.Find(MatchViews.OverviewName)!.Need<VirtualCamera>();
        var usual = overview.Priority;
        overview.Priority = OverviewPriority;
        yield return Wait.Until(static () => NetworkMapGameFlow.Instance is { IsPlaying: true } or { IsOver: true });
        yield return Wait.Seconds(SecondsToArrive);
        // A player who was lost and is back knows the place, and may stand in front of a boss.
        if (PlayerFacade.Instance?.Get<SparedOnReturn>() is { IsBack: true })
        {
            Opening.Skip();
        }
        else
        {
            Opening.Show(ReadingSeconds);
            yield return Wait.Seconds(OverviewSeconds);
        }
        overview.Priority = usual;
    }
}

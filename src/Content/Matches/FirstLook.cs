using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>Whoever comes into a match sees the whole place for a moment, and reads what to do there.</summary>
public sealed class FirstLook : Component
{
    private const int OverviewPriority = 50;
    private const float OverviewSeconds = 3;
    private const float ReadingSeconds = 5;

    /// <summary>Seconds in which the window goes that has hidden the loading place.</summary>
    private const float SecondsToArrive = .4f;

    /// <summary>With all that stands in it.</summary>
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
        // Whoever was lost knows the place, and may stand in front of a boss.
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

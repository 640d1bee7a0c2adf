/*
 * Reports the tutorial to DevToDev as plain numbers, and its start and completion also to
 * EventSender; the steps between come from TutorialProgress.
 */
using Device;
using Orlith;
using Orlith.Partners;

namespace Torvik.Analytics;

/// <summary>Reports how far the player has come in the first minutes.</summary>
public static class Tutorial
{
    /// <summary>
    /// These marks share one number with the steps, so a step must be above 0, as the 10 to 90 of
    /// TutorialProgress are.
    /// </summary>
    private const int Started = -1;
    private const int Completed = -2;
    private const int Skipped = 0;

    public static void Start()
    {
        DevToDev.Tutorial(Started);
        EventSender.Track("tutorial_started");
    }

    public static void Complete()
    {
        DevToDev.Tutorial(Completed);
        EventSender.Track("tutorial_completed");
        Core.GetService<ITikTokAppEventsService>()?.TrackStandardEvent(TikTokStandardEventName.COMPLETE_TUTORIAL);
    }

    public static void Skip() => DevToDev.Tutorial(Skipped);

    public static void SetProgress(int step) => DevToDev.Tutorial(step);
}

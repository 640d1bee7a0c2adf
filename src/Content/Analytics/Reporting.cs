/*
 * Puts one object with the analytics debug user and the tutorial reports into the main scene.
 */
using Torvik.Analytics;
using Torvik.Guidance;

namespace Torvik.Content.Analytics;

[Content]
public static class Reporting
{
    [InScene(Town.MainScene.Key)]
    public static GameObject Status() => new("Analytics") { new AnalyticsDebugUser(), new TutorialReports() };
}

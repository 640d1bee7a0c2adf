using Torvik.Analytics;

namespace Torvik.Content.Analytics;

[Content]
public static class Reporting
{
    [InScene(Places.MainScene.Key)]
    public static GameObject Status() => new("Analytics") { new AnalyticsDebugUser(), new TutorialReports() };
}

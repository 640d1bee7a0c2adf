using Orlith.TesterGUI;

namespace Orlith.Attribution;

public sealed class AppsFlyerFoldout : ITesterGUIFoldout
{
    private const double DummyRevenue = 100;

    public string Name => "AppsFlyer";

    public void FillContent(ElementFactory factory)
    {
        if (Core.GetService<IAttributionService>() is not { } service)
        {
            factory.AddLabel("No attribution service.");
            return;
        }
        factory.AddBoolStatus("Started", () => service.IsAttributionProviderStarted);
        factory.AddButton(
            "Track Dummy Purchase",
            () =>
            {
                service.TrackPurchase(DummyRevenue, "USD", "dummy_content_id");
                factory.LogResult($"Told of {DummyRevenue} USD; see {Device.Partners.LogName}");
            }
        );
    }
}

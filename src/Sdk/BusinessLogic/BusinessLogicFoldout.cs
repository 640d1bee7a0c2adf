/*
 * Builds a tester page with the payer's state, the device size, the event histories and buttons
 * that send test reports. FillContent takes the running BusinessLogicService and draws on its
 * internal members, while AddDataAsync fills the last part on its own. The buttons use the
 * service's own trackers, so a press takes the same path as a real report.
 */
using Orlith.Advertisements;
using Orlith.Firebase;
using Orlith.TesterGUI;

namespace Orlith.BusinessLogic;

/// <summary>Shows the reports of revenue as they are sent.</summary>
public sealed class BusinessLogicFoldout : ITesterGUIFoldout
{
    private const string Tester = "TesterGUI";
    private const string DummyAd = "dummy_ad";
    private const string DummyPlacement = "dummy_placement";

    public string Name => "Business Logic";

    public void FillContent(ElementFactory factory)
    {
        // The concrete class is needed, since Histories and AdEvents aren't part of the interface.
        if (Core.GetService<IBusinessLogicService>() is not BusinessLogicService service)
        {
            factory.AddLabel("No business logic service.");
            return;
        }
        factory.AddBoolStatus("Is paying user", () => service.PurchaseStatus.WasPurchaseMade);
        // Before the first purchase the time is null, which leaves nothing after the colon.
        factory.AddLabel(() => $"Last purchase: {service.PurchaseStatus.LastPurchaseTime:g}");
        factory.AddLabel(static () =>
            $"{(DeviceReports.IsTablet ? "Tablet" : "Phone")}, {DeviceReports.Size:0.0} inches"
        );
        foreach (var history in service.Histories)
            history.GetVisualElement(factory);
        factory.AddButton(
            "Track Ad Impression",
            () => service.TrackCustomAdImpression(new AdImpressionInfo("Custom", Tester, .1f, Tester, Tester, Tester))
        );
        var row = factory.AddRow();
        AddDummy("Fill", () => service.AdEvents.TrackFill(DummyAd));
        AddDummy("Display", () => service.AdEvents.TrackDisplay(DummyAd, DummyPlacement));
        AddDummy("Fail", () => service.AdEvents.TrackFail(DummyAd, DummyPlacement));
        // The part is added at once and so keeps its place; its lines follow when the task is
        // done, and nobody waits for it.
        AddDataAsync(factory.AddSubFactory("Additional Data")).Forget();

        void AddDummy(string what, Action track) =>
            row.AddButton(
                $"Track Dummy Ad {what}",
                () =>
                {
                    track();
                    factory.LogResult($"With consent it is in {FirebaseService.LogName}");
                }
            );
    }

    private static async Task AddDataAsync(ElementFactory part)
    {
        foreach (var (key, value) in await new BusinessLogicAttributionAdditionalDataSource().GetAdditionalDataAsync())
            part.AddCopiableValue(key, value);
    }
}

/*
 * Gives testers a button for each way of sending an event to the TikTok service, and shows whether
 * that service has started. The local function Add builds the buttons and looks the service up at
 * every click, so the page can be filled without it.
 */
using Orlith.TesterGUI;

namespace Orlith.Partners;

public sealed class TikTokAppEventsFoldout : ITesterGUIFoldout
{
    public string Name => "TikTok App Events";

    public void FillContent(ElementFactory factory)
    {
        // False without the service, and also until the network has accepted the credentials.
        factory.AddBoolStatus(
            "Started",
            static () => Core.GetService<ITikTokAppEventsService>() is { SdkInitialized: true }
        );
        Add("Track Custom Event (1 param)", static service => service.TrackCustomEvent("CustomEventName"));
        Add(
            "Track Custom Event (2 params)",
            static service => service.TrackCustomEvent("CustomEventName", "EventId123")
        );
        // Three entries are reported: the two given here and the event id, which the service adds
        // as "event_id".
        Add(
            "Track Custom Event (3 params)",
            static service =>
                service.TrackCustomEvent(
                    "CustomEventName",
                    "EventId123",
                    new Dictionary<string, string> { ["key1"] = "value1", ["key2"] = "value2" }
                )
        );
        // The enum member's name is sent as the event's name, here "START_TRIAL".
        Add(
            "Track Standard Event (1 param) (START_TRIAL)",
            static service => service.TrackStandardEvent(TikTokStandardEventName.START_TRIAL)
        );
        Add(
            "Track Standard Event (2 params) (START_TRIAL)",
            static service => service.TrackStandardEvent(TikTokStandardEventName.START_TRIAL, "EventId123")
        );

        void Add(string text, Action<ITikTokAppEventsService> track) =>
            factory.AddButton(
                text,
                () =>
                {
                    // Without the service nothing is sent, but the line below still appears.
                    if (Core.GetService<ITikTokAppEventsService>() is { } service)
                        track(service);
                    // The service holds events until the player has answered about consent, and
                    // drops them if he refuses this partner.
                    factory.LogResult($"With consent it is in {Device.Partners.LogName}");
                }
            );
    }
}

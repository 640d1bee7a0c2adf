using Orlith.TesterGUI;

namespace Orlith.Partners;

public sealed class TikTokAppEventsFoldout : ITesterGUIFoldout
{
    public string Name => "TikTok App Events";

    public void FillContent(ElementFactory factory)
    {
        Add("Track Custom Event", static service => service.TrackCustomEvent("CustomEventName"));
        Add(
            "Track Standard Event (START_TRIAL)",
            static service => service.TrackStandardEvent(TikTokStandardEventName.START_TRIAL)
        );

        void Add(string text, Action<ITikTokAppEventsService> track) =>
            factory.AddButton(
                text,
                () =>
                {
                    if (Core.GetService<ITikTokAppEventsService>() is { } service)
                        track(service);
                    factory.LogResult($"With consent it is in {Device.Partners.LogName}");
                }
            );
    }
}

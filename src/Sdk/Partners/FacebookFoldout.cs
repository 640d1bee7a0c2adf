/*
 * Lets testers start the Facebook service, log in and out, and send an event. The buttons call the
 * service that was found when the page was filled, and the two states are passed as functions
 * rather than as fixed values.
 */
using Orlith.TesterGUI;

namespace Orlith.Partners;

public sealed class FacebookFoldout : ITesterGUIFoldout
{
    public string Name => "Facebook";

    public void FillContent(ElementFactory factory)
    {
        if (Core.GetService<IFacebookService>() is not { } service)
        {
            factory.AddLabel("No Facebook service.");
            return;
        }
        factory.AddBoolStatus("Initialized", () => service.IsSdkInitialized);
        factory.AddBoolStatus("Logged in", () => service.IsLoggedIn);
        var row = factory.AddRow();
        row.AddButton("Initialize", service.InitializeSdk);
        row.AddButton("Login", () => LogInAsync(service, factory).Forget());
        row.AddButton("Logout", service.LogOut);
        factory.AddButton(
            "Send test event",
            () =>
            {
                // Before the service has started or the player has answered, the event is queued;
                // without consent it is dropped. That is why the message below makes the log entry
                // conditional.
                service.LogEvent("Test event");
                factory.LogResult($"With consent it is in {Device.Partners.LogName}");
            }
        );
    }

    /// <summary>
    /// False from the service is reported as a refusal.
    /// </summary>
    private static async Task LogInAsync(IFacebookService service, ElementFactory factory) =>
        factory.LogResult(await service.LogInAsync() ? "Logged in" : "The login was refused");
}

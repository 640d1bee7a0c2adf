/*
 * Gives testers buttons that drive WebConfiguratorService and UploadConfigDiffService. Downloading
 * and applying are separate steps, so a change can be fetched first and put in force later. Two
 * status texts hold the latest results: DownloadAsync writes one, and the service's
 * ConfigDiffApplied event sets the other.
 */
using Orlith.TesterGUI;

namespace Orlith.WebConfigurator;

/// <summary>Downloads changes of the configuration as a tester gets them, and shows the result.</summary>
public sealed class RemoteConfigTesterGui : ITesterGUIFoldout
{
    private string _download = "Unknown";
    private string _apply = "Unknown";

    public string Name => "Web Configurator";

    public void FillContent(ElementFactory factory)
    {
        if (Core.GetService<WebConfiguratorService>() is not { } service)
        {
            factory.AddLabel("Web Configurator not available.");
            return;
        }

        service.ConfigDiffApplied += OnApplied;
        // Without this, the service would hold on to this object, and each refill would add one
        // more call of OnApplied.
        factory.Destroyed += () => service.ConfigDiffApplied -= OnApplied;
        // A function and not a finished text, because the mode can change after the label is made.
        factory.AddLabel(() => $"Tester Mode Status: {(service.TesterMode ? "On" : "Off")}");
        factory.AddButton("Toggle Tester Mode", () => service.TesterMode = !service.TesterMode);
        factory.AddButton("Download remote config", () => DownloadAsync(service).Forget());
        factory.AddLabel(() => $"Download status: {_download}");
        // Sets no status itself; the text changes only when the service raises ConfigDiffApplied.
        factory.AddButton(
            "Apply what was downloaded",
            () => service.ApplyConfigDiff(service.GetLastDownloadedConfigDiff())
        );
        factory.AddLabel(() => $"Apply status: {_apply}");
        factory.AddButton("Upload Config Diff File", () => UploadAsync(factory).Forget());
    }

    private async Task DownloadAsync(WebConfiguratorService service)
    {
        _download = $"Downloading... (Started {Time()})";
        var diff = await service.DownloadConfigDiffAsync();
        _download = $"{(diff == null ? "Failure" : "Success")} ({Time()})";
    }

    private static async Task UploadAsync(ElementFactory factory)
    {
        // A missing service counts as not uploaded.
        var hasArrived =
            Core.GetService<UploadConfigDiffService>() is { } service
            && await service.SendRequestUploadConfigDiffAsync();
        factory.LogResult(hasArrived ? "The last change is uploaded." : "Nothing was uploaded; the log says why.");
    }

    private void OnApplied() => _apply = $"Success ({Time()})";

    private static string Time() => $"{Game.Current.Clock.GetLocalNow():T}";
}

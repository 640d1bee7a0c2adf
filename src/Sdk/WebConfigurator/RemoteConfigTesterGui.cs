using Orlith.TesterGUI;

namespace Orlith.WebConfigurator;

/// <summary>Fetches changes of the configuration now instead of at the next start.</summary>
public sealed class RemoteConfigTesterGui : ITesterGUIFoldout
{
    public string Name => "Web Configurator";

    public void FillContent(ElementFactory factory)
    {
        if (Core.GetService<WebConfiguratorService>() is not { } service)
        {
            factory.AddLabel("No web configurator.");
            return;
        }
        factory.AddToggle("Tester Mode", service.TesterMode, isOn => service.TesterMode = isOn);
        var row = factory.AddRow();
        var download = factory.AddLabel("Download status: Unknown");
        var apply = factory.AddLabel($"Apply status: {(service.HasAppliedConfigDiff ? "Success" : "Unknown")}");
        row.AddButton("Download remote config", () => DownloadAsync().Forget());
        service.ConfigDiffApplied += OnApplied;
        factory.Destroyed += () => service.ConfigDiffApplied -= OnApplied;

        async Task DownloadAsync()
        {
            download.Text = $"Download status: Downloading... (Started {DateTime.Now:T})";
            var diff = await service.DownloadConfigDiffAsync();
            download.Text = $"Download status: {(diff != null ? "Success" : "Failure")} ({DateTime.Now:T})";
        }

        void OnApplied() => apply.Text = $"Apply status: Success ({DateTime.Now:T})";
    }
}

/*
 * Lists the SDK's modules for testers and compares them with an online report on request.
 * FillContent builds one ModuleLine per module and keeps it by module id; CheckAsync later uses
 * these ids to hand each verdict to its line.
 */
using System.Text;
using Orlith.TesterGUI;

namespace Orlith.ModuleInfo;

/// <summary>The modules of which this build of the SDK consists, and how old they are.</summary>
public sealed class ModuleInfoFoldout : ITesterGUIFoldout
{
    public string Name => "Core Module Versions";

    public void FillContent(ElementFactory factory)
    {
        var list = new StringBuilder("Core Module Versions:\n");
        var lines = new Dictionary<string, ModuleLine>();
        // The text is read at the click, so it includes the modules that the loop below appends.
        factory.AddButton("Copy versions to clipboard", () => InputState.Current.Clipboard.Text = list.ToString());
        // Declared before the button exists, because the click handler has to capture the button
        // that it belongs to.
        ButtonElement update = null!;
        update = factory.AddButton("Check online for updates", () => CheckAsync(update, lines).Forget());
        foreach (var module in CoreModuleInfo.ModulesSorted)
        {
            // Drops the suffix: "1.2.3/beta" is shown as "1.2.3". The stream is added separately,
            // and only if it isn't public.
            var version = module.Version.Split('/')[0];
            var stream = module.IsPublicStream ? "" : $" / {module.SubscriptionStream}";
            list.Append($"{module.DisplayName} : {version}{stream}\n");
            lines[module.Id] = new ModuleLine(factory, module.DisplayName, $"{module.Id} {version}{stream}");
        }
    }

    private static async Task CheckAsync(ButtonElement button, Dictionary<string, ModuleLine> lines)
    {
        button.Text = "Awaiting response....";
        // Disabled while the request runs, so that a second click can't start another one. Without
        // an answer it can be clicked again; after a report it disappears.
        button.IsEnabled = false;
        var verdicts = await new VersionChecker().CheckModulesAsync(CoreModuleInfo.Modules.Values);
        button.IsEnabled = true;
        if (verdicts == null)
        {
            button.Text = "No response";
            return;
        }
        // Verdicts about modules that this build doesn't have are skipped, and lines without a
        // verdict stay as they are.
        foreach (var verdict in verdicts)
            if (lines.TryGetValue(verdict.ModuleId, out var line))
                line.Show(verdict);
        button.IsShown = false;
    }
}

/*
 * Lists the modules by display name as copiable values, and gathers the same lines in one text for
 * the clipboard.
 */
using System.Text;
using Orlith.TesterGUI;

namespace Orlith.ModuleInfo;

/// <summary>The modules of which this build of the SDK consists.</summary>
public sealed class ModuleInfoFoldout : ITesterGUIFoldout
{
    public string Name => "Core Module Versions";

    public void FillContent(ElementFactory factory)
    {
        var list = new StringBuilder("Core Module Versions:\n");
        // The button comes before the loop but reads the list only when clicked, so it copies all
        // the lines added below.
        factory.AddButton("Copy versions to clipboard", () => InputState.Current.Clipboard.Text = list.ToString());
        foreach (var module in CoreModuleInfo.Modules.Values.OrderBy(static one => one.DisplayName))
        {
            // Keeps what stands before the first slash: "1.2/x" becomes "1.2". The stream is named
            // only if it is not "public".
            var version = module.Version.Split('/')[0];
            var stream = module.SubscriptionStream == "public" ? "" : $" / {module.SubscriptionStream}";
            list.Append($"{module.DisplayName} : {version}{stream}\n");
            factory.AddCopiableValue(module.DisplayName, $"{module.Id} {version}{stream}");
        }
    }
}

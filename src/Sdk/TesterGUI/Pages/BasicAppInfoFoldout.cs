/*
 * Lists facts about the program, the system and the graphics device, most of them as values that a
 * tester can copy into a report. Most texts are made once while the page is filled, so they show
 * the state of that moment until the page is filled again.
 */
namespace Orlith.TesterGUI;

/// <summary>Shows which program this is and which system it runs on.</summary>
public sealed class BasicAppInfoFoldout : ITesterGUIFoldout
{
    public string Name => "Basic App Info";

    public void FillContent(ElementFactory factory)
    {
        // An empty region is written as "unknown", so that the label does not end after the colon.
        factory.AddLabel($"Region: {(Machine.Locale.Region.Length > 0 ? Machine.Locale.Region : "unknown")}");
        factory.AddLabel($"SystemLanguage: {Machine.Locale.LanguageName}");
        factory.AddLabel($"Platform: {Machine.Platform}");
        factory.AddLabel($"Company name: {Application.Company}");
        factory.AddCopiableValue("Product Name", Application.Product);
        factory.AddCopiableValue("Version", Application.Version);
        factory.AddCopiableValue("Installed by the store of", $"{Device.Handset.Current.Store.Brand}");
        factory.AddCopiableValue("Runtime Version", Environment.Version.ToString());
        factory.AddCopiableValue("Operating System", Machine.OperatingSystemName);
        // Given as a function, not as a finished text, because the battery level changes while the
        // page is open. P0 writes a share of 0.5 as 50 per cent.
        factory.AddLabel(static () => $"Memory: {Machine.Memory} MB, battery: {Machine.BatteryLevel:P0}");
        factory.AddCopiableValue("Graphics Device Name", Machine.Graphics.Name);
        factory.AddCopiableValue("Graphics API", Machine.Graphics.Version);
        // What is added to this factory goes into a group of its own, apart from the page's main
        // entries.
        var more = factory.AddSubFactory("More Graphics Info");
        more.AddValueLabel("Maker", Machine.Graphics.Maker);
        // A size of 0 or less is shown as "Unknown" instead of a misleading number of megabytes.
        more.AddCopiableValue(
            "Graphics Memory Size",
            Machine.Graphics.Memory > 0 ? $"{Machine.Graphics.Memory} MB" : "Unknown"
        );
        more.AddCopiableValue("Graphics Shader Level", $"{Machine.Graphics.ShaderLevel}");
        more.AddCopiableValue("Supports Compute Shaders", $"{Machine.Graphics.HasComputeShaders}");
        more.AddCopiableValue("Max Texture Size", $"{Machine.Graphics.LargestTexture} px");
        more.AddValueLabel("Picture", $"{Display.Current.Pixels.X} x {Display.Current.Pixels.Y} px");
        factory.AddCopiableValue("Persistent Data Path", Application.Folders.Persistent);
        factory.AddCopiableValue("Console log path", LogFile.UsualPath);
    }
}

using Device;
using Orlith.TesterGUI;

namespace Orlith.Advertisements.LevelPlay;

/// <summary>How the network knows the game, and which places it sells.</summary>
public sealed class LevelPlayFoldout : ITesterGUIFoldout
{
    public string Name => "LevelPlay";

    public void FillContent(ElementFactory factory)
    {
        var settings = Core.Config.GetConfigNode<LevelPlayConfigNode>();
        factory.AddCopiableValue("App Key", settings.AppKey);
        factory.AddCopiableValue("Service ID", settings.ServiceId);
        var ids = factory.AddSubFactory("Ad Unit Ids");
        foreach (var format in (AdFormat[])[AdFormat.Rewarded, AdFormat.Interstitial, AdFormat.Banner])
        foreach (var id in settings.GetAdUnitIds(format))
            ids.AddCopiableValue($"{format}", id);
    }
}

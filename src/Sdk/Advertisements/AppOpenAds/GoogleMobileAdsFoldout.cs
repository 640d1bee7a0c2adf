using Device;
using Orlith.TesterGUI;

namespace Orlith.GoogleMobileAds;

/// <summary>The network for those who open the game. What it is told and would pay stands in its log.</summary>
public sealed class GoogleMobileAdsFoldout : ITesterGUIFoldout
{
    public string Name => "Google Mobile Ads";

    public void FillContent(ElementFactory factory)
    {
        var settings = Core.Config.GetConfigNode<GoogleMobileAdsConfigNode>();
        factory.AddBoolStatus("Started", static () => Handset.Current.OpeningAds.HasStarted);
        factory.AddBoolStatus("Test device", static () => Handset.Current.OpeningAds.IsTesting);
        factory.AddButton("Open Ad Inspector", Handset.Current.OpeningAds.Inspector.Open);
        factory.AddCopiableValue("App Id", settings.AdMobAppId);
        factory.AddCopiableValue("App Open Ad Id", settings.AdmobAppOpenAdId);
        factory.AddCopiableValue("This device", Environment.MachineName);
    }
}

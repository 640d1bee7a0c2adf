using Device;
using Orlith.TesterGUI;

namespace Orlith.GoogleMobileAds;

/// <summary>The network for players who open the game. Its log shows what it is told and would pay.</summary>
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

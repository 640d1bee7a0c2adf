namespace Velmora;

/// <summary>An asset with an id that saved values are kept under. Assets with one id share them.</summary>
public abstract class ConfigAssetWithId : ConfigAsset
{
    public string Id { get; set; } = "";
}

using Torvik.Minimap;
using Torvik.Town;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>The panels of the scene to which others listen. Those that aren't set are found at the start.</summary>
public sealed class GUIReferenceHolder : MonoSingleton<GUIReferenceHolder>
{
    public UIPanel? Shop { get; set; }
    public UIPanel? Blacksmith { get; set; }
    public UIPanel? Minimap { get; set; }

    protected override void OnStart()
    {
        base.OnStart();
        var scenes = Game.Current.Scenes;
        Shop ??= scenes.Find<ShopView>(inactive: true);
        Blacksmith ??= scenes.Find<BlacksmithUI>(inactive: true);
        Minimap ??= scenes.Find<MinimapUi>(inactive: true);
    }
}

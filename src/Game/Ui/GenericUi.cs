namespace Torvik.Ui;

/// <summary>Keeps its object when scenes are loaded.</summary>
public sealed class GenericUi : Component
{
    protected override void OnCreate() => Game.Current.Scenes.Keep(GameObject);
}

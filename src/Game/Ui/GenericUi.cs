namespace Torvik.Ui;

/// <summary>Lets its object survive the loading of scenes.</summary>
public sealed class GenericUi : Component
{
    protected override void OnCreate() => Game.Current.Scenes.Keep(GameObject);
}

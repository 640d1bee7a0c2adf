namespace Torvik.Ui;

/// <summary>Hides an object at first that must be in the scene from the start.</summary>
public sealed class DisableOnAwake : Component
{
    protected override void OnCreate() => GameObject.Active = false;
}

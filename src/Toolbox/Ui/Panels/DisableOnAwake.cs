namespace Torvik.Ui;

/// <summary>For what must be in the scene but not be seen at first.</summary>
public sealed class DisableOnAwake : Component
{
    protected override void OnCreate() => GameObject.Active = false;
}

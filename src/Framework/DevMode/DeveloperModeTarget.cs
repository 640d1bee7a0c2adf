namespace Velmora.DevMode;

/// <summary>Its object is there only in developer mode.</summary>
public sealed class DeveloperModeTarget : Component
{
    protected override void OnCreate() => GameObject.Active = DevModeManager.Instance is { IsDevModeActive: true };
}

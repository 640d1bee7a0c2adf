namespace Torvik.Performance;

/// <summary>Sets the right quality before the first scene.</summary>
public sealed class PerformanceStart : StartHook
{
    public override void AfterFirstScene() => Game.Current.Scenes.Keep(PerformanceController.Instance.GameObject);
}

namespace Torvik.Performance;

/// <summary>Has the right quality in force from the first scene on.</summary>
public sealed class PerformanceStart : StartHook
{
    public override void AfterFirstScene() => Game.Current.Scenes.Keep(PerformanceController.Instance.GameObject);
}

using Torvik.StandingStill;

namespace Torvik.Luck;

/// <summary>
/// Turns the <see cref="WheelOfFortune"/> on its object as soon as the player stops at its place. No lever is needed.
/// </summary>
public sealed class WheelOfFortuneRunner : Component
{
    protected override void OnCreate() => GetInChildren<UiTrigger>()!.OnSelected.Add(Need<WheelOfFortune>().Pull);
}

using Torvik.StandingStill;

namespace Torvik.Luck;

/// <summary>Lets the <see cref="WheelOfFortune"/> beside it turn as soon as the player stops at its place, without a lever.</summary>
public sealed class WheelOfFortuneRunner : Component
{
    protected override void OnCreate() => GetInChildren<UiTrigger>()!.OnSelected.Add(Need<WheelOfFortune>().Pull);
}

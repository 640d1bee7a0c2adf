using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>The part of the bot's health that is left.</summary>
public sealed class HealthConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => gameObject.Need<IHealth>().Percent;
}

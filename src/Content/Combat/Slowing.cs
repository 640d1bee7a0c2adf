using Torvik.Combat;
using Torvik.Statistics;

namespace Torvik.Content.Combat;

/// <summary>Fills the assets of effects that hold a digger's boots.</summary>
internal static class Slowing
{
    /// <param name="part">The part of the usual speed that is lost.</param>
    public static void SlowBy(this BuffInfo buff, string id, float part) =>
        (buff.Id, buff.StatId, buff.Type, buff.Value) = (id, StatsNames.Speed, BuffInfo.ValueType.Percentage, -part);

    public static void Slow(this EffectInfo effect, string id, float seconds, BuffInfo slow)
    {
        effect.Id = id;
        effect.EffectParams = new() { EffectTime = seconds, Buffs = [slow] };
    }
}

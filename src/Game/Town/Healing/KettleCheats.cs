using Torvik.Economy;
using Velmora.DevMode;

namespace Torvik.Town.Healing;

/// <summary>Tools for testers who don't want to wait for the water to boil.</summary>
public static class KettleCheats
{
    [DebugWindowProperty("Cups In The Kettle")]
    public static void SetCups(int cups) => EnergyConfig.Instance.Main?.SetValue(cups);
}

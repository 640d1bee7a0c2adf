using Torvik.Economy;
using Velmora.DevMode;

namespace Torvik.Town.Healing;

/// <summary>For testers who can't wait until the water boils.</summary>
public static class KettleCheats
{
    [DebugWindowProperty("Cups In The Kettle")]
    public static void SetCups(int cups) => EnergyConfig.Instance.Main?.SetValue(cups);
}

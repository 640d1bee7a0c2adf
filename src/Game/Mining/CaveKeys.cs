using Torvik.HardMode;

namespace Torvik.Mining;

/// <summary>Keys of what single objects of a cave save, apart for each cave and difficulty.</summary>
public static class CaveKeys
{
    /// <param name="kind">Such as "chunk" or "bridge".</param>
    public static string Of(Component component, string kind) =>
        $"{GeneratedCavesData.GetCaveDataKey(component.Transform)}_{kind}_{component.Name}{HardModeController.PreFix(HardModeController.Level)}";
}

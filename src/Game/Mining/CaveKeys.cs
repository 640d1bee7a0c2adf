using Torvik.HardMode;

namespace Torvik.Mining;

/// <summary>
/// Makes the keys under which single objects of a cave save their state, for each cave and difficulty.
/// </summary>
public static class CaveKeys
{
    /// <param name="kind">The kind of object, such as "chunk" or "bridge".</param>
    public static string Of(Component component, string kind) =>
        $"{GeneratedCavesData.GetCaveDataKey(component.Transform)}_{kind}_{component.Name}{HardModeController.PreFix(HardModeController.Level)}";
}

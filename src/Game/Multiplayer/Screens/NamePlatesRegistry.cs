using System.Diagnostics.CodeAnalysis;

namespace Torvik.Multiplayer;

/// <summary>All names that hang in the world. Distances are those on the ground.</summary>
public static class NamePlatesRegistry
{
    private static readonly PerGame<List<INamePlatePresenter>> Plates = new(static () => []);

    public static void Register(INamePlatePresenter plate)
    {
        if (!Plates.Value.Contains(plate))
            Plates.Value.Add(plate);
    }

    public static void Unregister(INamePlatePresenter plate) => Plates.Value.Remove(plate);

    /// <summary>
    /// Shows the names that are near enough to the viewer, and hides all others. The viewer's own is none of them.
    /// </summary>
    public static void ShowInRangeTo(INamePlatePresenter viewer, float range)
    {
        foreach (var plate in Plates.Value)
            if (plate == viewer)
                continue;
            else if (Vectors.FlatDistance(plate.Position, viewer.Position) < range)
                plate.Show();
            else
                plate.Hide();
    }

    /// <summary>Finds the nearest other name. If several are equally near, it is the one that came first.</summary>
    public static bool TryFindClosestTo(INamePlatePresenter plate, [NotNullWhen(true)] out INamePlatePresenter? closest)
    {
        closest = Plates
            .Value.Where(other => other != plate)
            .MinBy(other => Vectors.FlatDistance(other.Position, plate.Position));
        return closest is not null;
    }

    public static bool IsAnyInRangeTo(INamePlatePresenter plate, float range) =>
        TryFindClosestTo(plate, out var closest) && Vectors.FlatDistance(closest.Position, plate.Position) < range;
}

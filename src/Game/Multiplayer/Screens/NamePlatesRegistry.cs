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

    /// <summary>Hides all that are further away from somebody, who counts as none of them.</summary>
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
}

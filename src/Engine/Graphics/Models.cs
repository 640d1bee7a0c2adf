namespace Engine;

/// <summary>Builds models before a scene shows them, on all cores.</summary>
public static class Models
{
    /// <summary>Ends when all are built. A model that fails is left to the renderer, which shows a stand-in and reports it.</summary>
    public static Task PrepareAsync(IEnumerable<Model> models, CancellationToken cancellation = default)
    {
        var detail = Display.Current.Detail;
        Model[] wanted = [.. models.Distinct()];
        return Task.Run(
            () =>
                Parallel.ForEach(
                    wanted,
                    new ParallelOptions { CancellationToken = cancellation },
                    model => model.Build(detail)
                ),
            cancellation
        );
    }

    /// <summary>Everything that a tree shows, also its inactive parts.</summary>
    public static IEnumerable<Model> Of(GameObject root) =>
        root.GetAllInChildren<MeshRenderer>(inactive: true).Select(r => r.Model).OfType<Model>();
}

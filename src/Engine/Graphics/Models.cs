namespace Engine;

/// <summary>Builds models before a scene shows them, on all cores.</summary>
public static class Models
{
    /// <summary>Ends when all are built. If a model fails, the renderer shows a stand-in and reports it.</summary>
    /// <param name="isUrgent">Whether the player waits for it, as behind a loading page. All else comes after that.</param>
    public static async Task PrepareAsync(
        IEnumerable<Model> models,
        CancellationToken cancellation = default,
        bool isUrgent = true
    )
    {
        var detail = Display.Current.Detail;
        var builds = models.Distinct().Select(model => BuildAsync(model, detail, isUrgent, cancellation));
        await Task.WhenAll(builds).ConfigureAwait(false);
    }

    /// <summary>Builds everything that a tree shows, even its inactive parts. Only with a window.</summary>
    /// <inheritdoc cref="PrepareAsync(IEnumerable{Model}, CancellationToken, bool)"/>
    public static Task PrepareAsync(GameObject root, bool isUrgent = true) =>
        Display.Current.HasRenderer ? PrepareAsync(Of(root), isUrgent: isUrgent) : Task.CompletedTask;

    /// <summary>Everything that a tree shows, also its inactive parts.</summary>
    public static IEnumerable<Model> Of(GameObject root) =>
        root.GetAllInChildren<MeshRenderer>(inactive: true).Select(r => r.Model).OfType<Model>();

    /// <summary>
    /// Gives back the memory of those models that nothing in the loaded scenes shows. They are built again when they
    /// are needed.
    /// </summary>
    public static void ForgetUnseen(IEnumerable<Model> models)
    {
        var shown = Game.Current.Scenes.FindAll<MeshRenderer>(inactive: true).Select(r => r.Model).ToHashSet();
        foreach (var model in models)
        {
            if (!shown.Contains(model))
                model.Forget();
        }
    }

    private static Task BuildAsync(Model model, Detail detail, bool isUrgent, CancellationToken cancellation)
    {
        var built = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        ModelWorkshop.Shared.Add(Build, isUrgent);
        return built.Task;

        void Build()
        {
            if (cancellation.IsCancellationRequested)
            {
                built.SetCanceled(cancellation);
                return;
            }
            model.Build(detail);
            built.SetResult();
        }
    }
}

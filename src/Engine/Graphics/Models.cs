namespace Engine;

/// <summary>Builds models before a scene shows them, on all cores.</summary>
public static class Models
{
    /// <summary>Ends when all are built. A model that fails is left to the renderer, which shows a stand-in and reports it.</summary>
    public static async Task PrepareAsync(IEnumerable<Model> models, CancellationToken cancellation = default)
    {
        var detail = Display.Current.Detail;
        var builds = models.Distinct().Select(model => BuildAsync(model, detail, cancellation));
        await Task.WhenAll(builds).ConfigureAwait(false);
    }

    /// <summary>Everything that a tree shows, also its inactive parts.</summary>
    public static IEnumerable<Model> Of(GameObject root) =>
        root.GetAllInChildren<MeshRenderer>(inactive: true).Select(r => r.Model).OfType<Model>();

    /// <summary>Gives back the memory of those that nothing in the loaded scenes shows. They are built again when somebody does.</summary>
    public static void ForgetUnseen(IEnumerable<Model> models)
    {
        var shown = Game.Current.Scenes.FindAll<MeshRenderer>(inactive: true).Select(r => r.Model).ToHashSet();
        foreach (var model in models)
        {
            if (!shown.Contains(model))
                model.Forget();
        }
    }

    private static Task BuildAsync(Model model, Detail detail, CancellationToken cancellation)
    {
        var built = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        ModelWorkshop.Shared.Add(Build, isUrgent: true);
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

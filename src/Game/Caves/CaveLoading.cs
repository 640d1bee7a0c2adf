using Torvik.Boot;
using Torvik.HardMode;
using Torvik.Hero;
using Torvik.Mining;
using Torvik.Ui;

namespace Torvik.Caves;

/// <summary>The loads of one game.</summary>
internal sealed class CaveLoading
{
    /// <summary>The page stays a moment longer, so that the camera has arrived when it goes.</summary>
    private const float SecondsAfterLoad = 0.5f;

    private Request? _next;
    private CaveModel? _cave;

    public CaveModel? Cave => _cave.OrNull();

    public CaveLoadSettings? Settings { get; private set; }

    public bool IsLoading { get; private set; }

    public bool IsThere(CaveLoadSettings settings) =>
        !IsLoading && settings == Settings && Cave?.LoadedOnDifficultySettings == HardModeController.Level;

    public void Load(CaveLoadSettings settings, Action<CaveModel>? onLoaded)
    {
        WindowsManager.Generic.LoadingWindow.Show();
        Analytics.GameEvents.CaveOpened(settings.EventName);
        if (IsThere(settings))
        {
            onLoaded?.Invoke(Cave!);
            WindowsManager.Generic.LoadingWindow.Hide();
            return;
        }

        _next = new Request(settings, onLoaded);
        if (!IsLoading)
            LoadAll().Forget();
    }

    public void Unload()
    {
        if (Cave is not { } cave)
            return;

        RocksGenerator.Instance?.ExtractAllRocks();
        cave.GameObject.Destroy();
        _cave = null;
    }

    private async Task LoadAll()
    {
        IsLoading = true;
        var player = PlayerFacade.Instance;
        player?.Control.Lock(nameof(CaveLoading));
        try
        {
            // The old cave must not be seen going.
            while (WindowsManager.Generic.LoadingWindow.Window.UIAnimation.IsAnimating)
                await Frames.Next();
            // Behind the page it would only take time from the load.
            Display.Current.World.Lock(this);
            while (_next is { } request)
            {
                _next = null;
                await Load(request);
            }
        }
        finally
        {
            IsLoading = false;
            Display.Current.World.Unlock(this);
            player.OrNull()?.Control.Unlock(nameof(CaveLoading));
            LoadingPage.Instance?.HideAfter(SecondsAfterLoad);
        }
    }

    private async Task Load(Request request)
    {
        Model[] seenBefore = Cave is { } last ? [.. Models.Of(last.GameObject).Distinct()] : [];
        Unload();
        Settings = request.Settings;
        var root = await Game.Current.Loader.Build(request.Settings.Asset);
        var cave = root.Need<CaveModel>();
        PrepareSaves(cave, request.Settings);
        CaveLoadPoint.Instance!.GameObject.Add(root);
        _cave = cave;
        try
        {
            // Other cores build the models while rocks are laid and ways are found.
            var building = Models.PrepareAsync(root);
            var rocks = RocksGenerator.Instance!;
            await cave.LoadChunks(rocks, rocks.CreateRockDependencies(PlayerFacade.Instance?.Backpack));
            await Game.Current.Navigation.FinishAsync();
            await building;
            // Prizes were laid with the rocks, and whoever comes in may wear what was never seen.
            await Models.PrepareAsync(root);
            if (PlayerFacade.Instance is { } player)
                await Models.PrepareAsync(player.GameObject);
            Models.ForgetUnseen(seenBefore);
        }
        catch
        {
            // Or the next visit would find it half laid and take it for ready.
            Unload();
            throw;
        }

        // Whoever asked for another cave meanwhile is not to arrive in this one.
        if (_next == null)
            request.Loaded?.Invoke(cave);
    }

    /// <summary>Everything in the cave builds its keys and looks for its container as soon as it is created.</summary>
    private static void PrepareSaves(CaveModel cave, CaveLoadSettings settings)
    {
        if (cave.DataKey.Length == 0)
            cave.DataKey = settings.Id;
        if (cave.Get<SaveContainerContext>() is null)
            cave.GameObject.Add(new SaveContainerContext { DataKey = cave.DataKey });
    }

    private sealed record Request(CaveLoadSettings Settings, Action<CaveModel>? Loaded);
}

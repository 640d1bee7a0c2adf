using Torvik.Boot;
using Torvik.HardMode;
using Torvik.Hero;
using Torvik.Mining;
using Torvik.Ui;

namespace Torvik.Caves;

/// <summary>Loads the caves of one game.</summary>
internal sealed class CaveLoading
{
    /// <summary>Seconds for which the loading page stays, so that the camera has arrived when it goes.</summary>
    private const float SecondsAfterLoad = 0.5f;

    private IManagedRockDependency? _rockDependency;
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

    public void ReCreateRockDependency()
    {
        if (PlayerFacade.Instance is { IsMultiplayer: false })
            _rockDependency = null;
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
            // The world isn't drawn behind the page: that would only slow down the load.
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
            // Other cores build the models while rocks are placed and ways are found.
            var building = Models.PrepareAsync(root);
            _rockDependency ??= CreateRockDependency();
            await cave.LoadChunks(RocksGenerator.Instance!, _rockDependency);
            await Game.Current.Navigation.FinishAsync();
            await building;
            // Prizes were placed with the rocks, and the player may wear things that were never drawn.
            await Models.PrepareAsync(root);
            if (PlayerFacade.Instance is { } player)
                await Models.PrepareAsync(player.GameObject);
            Models.ForgetUnseen(seenBefore);
        }
        catch
        {
            // Otherwise the next visit would find a cave without some of its rocks, and take it for ready.
            Unload();
            throw;
        }

        // A player who has asked for another cave by now is not to arrive in this one.
        if (_next == null)
            request.Loaded?.Invoke(cave);
    }

    /// <summary>
    /// Sets the save keys before anything in the cave is created: all objects there need them at once.
    /// </summary>
    private static void PrepareSaves(CaveModel cave, CaveLoadSettings settings)
    {
        if (cave.DataKey.Length == 0)
            cave.DataKey = settings.Id;
        if (cave.Get<SaveContainerContext>() is null)
            cave.GameObject.Add(new SaveContainerContext { DataKey = cave.DataKey });
    }

    private static IManagedRockDependency CreateRockDependency() =>
        RocksGenerator.Instance!.CreateRockDependencies(PlayerFacade.Instance?.Backpack);

    private sealed record Request(CaveLoadSettings Settings, Action<CaveModel>? Loaded);
}

using Orlith;
using Orlith.CloudSave;
using Orlith.GameServices;
using Torvik.Caves;
using Torvik.Multiplayer;
using Torvik.Shop.Purchases;
using Torvik.Ui;

namespace Torvik.Boot;

/// <summary>Gets the player's progress ready, wherever it is saved.</summary>
public static class SdkInitializer
{
    private const float CloudPatience = 10;

    /// <param name="onInitialized">Called in any case, whatever happens.</param>
    /// <param name="storePatience">Seconds to wait for the store's prices.</param>
    public static async Task Init(Action onInitialized, float storePatience)
    {
        var saves = DataSaveManager.Instance;
        try
        {
            saves.MergeResolver = SaveMergeWindow.Ask;
            await WaitForCloudSaveReady(saves);
        }
        catch (Exception error)
        {
            Game.Current.Report(error, nameof(SdkInitializer));
        }
        saves.CloudSave.IsStarting = false;
        saves.CloudSave.Replacing = LeaveScene;
        // The way from one match to the next isn't a good moment, either.
        saves.CloudSave.IsGoodMoment = static () => !MultiplayerGame.IsUnderWay;
        saves.CloudSave.Replaced += GameLoader.Load;
        PurchasingController.Instance.Initialize();
        var end = Time.Now + storePatience;
        await Frames.Until(() => PurchasingController.Instance.IsInitialized || Time.Now >= end);
        onInitialized();
    }

    private static async Task WaitForCloudSaveReady(DataSaveManager saves)
    {
        if (Core.GetService<ICloudSaveService>() is not { } cloud)
            return;

        saves.CloudSave.Use(cloud);
        if (!cloud.IsReady)
            await WaitForSignIn(cloud);
        if (cloud.IsReady)
            await saves.Reconciled;
    }

    /// <summary>Waits until the player is signed in, but not if the cloud has already refused.</summary>
    private static async Task WaitForSignIn(ICloudSaveService cloud)
    {
        var account = Core.GetService<IGameServicesService>();
        var hasFailed = false;
        void OnFailed() => hasFailed = true;
        if (account != null)
            account.LogInFailed += OnFailed;
        // The first attempt may have come before the network was there.
        var isManual = Core.Config.GetConfigNode<GameServicesConfigNode>().ManualAuthentication;
        if (account is { IsLoggedIn: false } && !isManual)
            account.LogIn();

        var end = Time.Now + CloudPatience;
        await Frames.Until(() => cloud.IsReady || cloud.HasFailed || hasFailed || Time.Now >= end);
        if (account != null)
            account.LogInFailed -= OnFailed;
    }

    /// <summary>
    /// Leaves the scene, because the cloud has answered late and its progress was chosen. Everything that the scene
    /// saves while it ends belongs to the old progress, so it has to end first.
    /// </summary>
    private static async Task LeaveScene()
    {
        await Frames.Until(() => !CaveLoader.IsLoading);
        await LoadingPage.Cover();
        var scenes = Game.Current.Scenes;
        scenes.Unload(scenes.Active);
        // Otherwise an open screen would still be open in the next scene, before there is a player.
        UiAnimStateMachine.CurrentState = null;
    }
}

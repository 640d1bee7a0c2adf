/*
 * Keeps one place in the world and takes a visit from the covered picture to the arrival. Load
 * starts LoadAll, which locks the player's control, calls Build only if the wanted place isn't
 * standing, then prepares it and hands it to the caller. Settings and root outlive a visit, so a
 * return to the same place skips Build.
 */
using Torvik.Boot;
using Torvik.Caves;
using Torvik.Hero;

namespace Torvik.Locations;

/// <summary>Loads the places of one game.</summary>
internal sealed class LocationLoading
{
    /// <summary>Seconds for which the page stays, so that the camera has arrived when it goes.</summary>
    private const float SecondsAfterLoad = .66f;

    private LocationLoadSettings? _settings;
    private LocationRoot? _root;

    public bool IsLoading { get; private set; }

    /// <summary>
    /// Build sets the root before navigation and Setup are done, so a root alone doesn't mean
    /// ready.
    /// </summary>
    public bool IsLoaded => _root.Exists() && !IsLoading;

    public void Load(LocationLoadSettings settings, Action<LocationRoot> onLoaded, Action? onStarted, bool showPage)
    {
        if (!IsLoading)
            LoadAll(settings, onLoaded, onStarted, showPage).Forget();
    }

    public void Unload()
    {
        _root.OrNull()?.GameObject.Destroy();
        _root = null;
    }

    private async Task LoadAll(
        LocationLoadSettings settings,
        Action<LocationRoot> onLoaded,
        Action? onStarted,
        bool showPage
    )
    {
        // Set before the first await, so that a second Load is refused at once.
        IsLoading = true;
        var player = PlayerFacade.Instance;
        player?.Control.Lock(this);
        try
        {
            if (showPage)
                await LoadingPage.Cover();
            // Unload clears the root but keeps the settings, so equal settings alone don't prove
            // that the place still stands.
            if (settings != _settings || !_root.Exists())
            {
                onStarted?.Invoke();
                await Build(settings);
            }
            await _root!.Setup();
            onLoaded(_root);
        }
        catch
        {
            // Otherwise the next visit would find the place half ready.
            Unload();
            throw;
        }
        finally
        {
            IsLoading = false;
            player.OrNull()?.Control.Unlock(this);
            if (showPage)
                LoadingPage.Instance?.HideAfter(SecondsAfterLoad);
        }
    }

    private async Task Build(LocationLoadSettings settings)
    {
        if (settings.UnloadCaveOnLoad)
            CaveLoader.Unload();
        // Clears the root first: if the build then fails, the next Load builds again.
        Unload();
        _settings = settings;
        var place = await Game.Current.Loader.Build(settings.Asset);
        _root = place.Need<LocationRoot>();
        LocationLoadPoint.Instance!.GameObject.Add(place);
        await Game.Current.Navigation.FinishAsync();
    }
}

using Oskel;
using Torvik.Caves;
using Torvik.Hero;
using Torvik.Minimap;
using Torvik.Places;

namespace Torvik.Music;

/// <summary>
/// Fades in the music and the ambient sounds of the place where the player is, and fades out those of all other places.
/// </summary>
public sealed class PlaceSounds : Component
{
    private const float FadeIn = 2.5f;
    private const float FadeOut = 1.6f;

    private readonly FadingLoops _air = new();
    private BackgroundMusic? _music;
    private MinimapUi? _map;
    private CaveHubSwitch? _halls;

    /// <summary>The ambient sounds of the town.</summary>
    public required OskelSoundSourceCompatibilityWrapper[] Town { get; init; }

    /// <summary>The ambient sounds of the hall with the doors to the caves.</summary>
    public required OskelSoundSourceCompatibilityWrapper[] Hall { get; init; }
    public required OskelSoundSourceCompatibilityWrapper[] Cave { get; init; }

    /// <summary>
    /// The ambient sounds of floors that don't use those of <see cref="Cave"/>. The key is the number of the floor from
    /// below, from 1.
    /// </summary>
    public IReadOnlyDictionary<int, OskelSoundSourceCompatibilityWrapper> FloorAirs { get; init; } =
        new Dictionary<int, OskelSoundSourceCompatibilityWrapper>();

    public BackgroundMusic? TownMusic { get; init; }

    /// <summary>The music of each hall of doors, from below. It is silent while the map is open.</summary>
    public BackgroundMusic[] HallMusic { get; init; } = [];

    /// <summary>The music of each floor, from below.</summary>
    public BackgroundMusic[] CaveMusic { get; init; } = [];

    /// <summary>The echo in a cave and in the hall. There is none under the open sky.</summary>
    public AudioRoom CaveRoom { get; init; } = AudioRoom.Cave;
    public AudioRoom HallRoom { get; init; } = AudioRoom.Hall;

    protected override void OnEnable()
    {
        TownTrigger.OnEnterTown += PlayTown;
        TownTrigger.OnEnterHub += PlayHall;
        CaveTrigger.PlayerLocationChanged += PlayCave;
    }

    protected override void OnStart()
    {
        _map = Game.Current.Scenes.Find<MinimapUi>(inactive: true);
        _map?.OnShow += SilenceHall;
        _map?.OnHide += RestoreHall;
        _halls = TownAndHub.Instance?.CaveHubSwitch;
        _halls.OrNull()?.OnCaveSwitch += ChangeHall;
    }

    protected override void OnDisable()
    {
        TownTrigger.OnEnterTown -= PlayTown;
        TownTrigger.OnEnterHub -= PlayHall;
        CaveTrigger.PlayerLocationChanged -= PlayCave;
        _air.Stop(FadeOut);
        Change(null);
    }

    protected override void OnDestroy()
    {
        _map?.OnShow -= SilenceHall;
        _map?.OnHide -= RestoreHall;
        _halls.OrNull()?.OnCaveSwitch -= ChangeHall;
    }

    private void PlayTown() => Play(Town, TownMusic, AudioRoom.None);

    private void PlayHall()
    {
        if (CaveTrigger.IsPlayerInCave)
            PlayCave();
        else
            Play(Hall, Of(_halls.OrNull()?.CurrentHubIndex ?? 0, HallMusic), HallRoom);
    }

    /// <summary>Called when the lever has brought another hall.</summary>
    private void ChangeHall(int hall)
    {
        if (IsHallHeard)
            Change(Of(hall, HallMusic));
    }

    /// <summary>
    /// Called whenever the player enters or leaves a part of a cave. The parts overlap, and he leaves them one after
    /// the other. After a leap home he is in town before he has left the last one.
    /// </summary>
    private void PlayCave()
    {
        if (!CaveTrigger.IsPlayerInCave || PlayerFacade.Instance is { IsInTown: true })
            return;

        var floor = CaveLoader.CurrentSettings?.CaveLevel ?? 1;
        Play(FloorAirs.TryGetValue(floor, out var air) ? [air] : Cave, Of(floor - 1, CaveMusic), CaveRoom);
    }

    private static BackgroundMusic? Of(int place, BackgroundMusic[] all) =>
        all.ElementAtOrDefault(Math.Clamp(place, 0, Math.Max(0, all.Length - 1)));

    private void Play(OskelSoundSourceCompatibilityWrapper[] air, BackgroundMusic? music, AudioRoom room)
    {
        Game.Current.Audio.Room = room;
        _air.Play(air, FadeIn, FadeOut);
        Change(music);
    }

    private void Change(BackgroundMusic? music)
    {
        if (music == _music)
            return;

        var before = _music;
        _music = music;
        music.OrNull()?.AddToPlayStack();
        before.OrNull()?.RemoveFromPlayStack();
    }

    private bool IsHallHeard => _music is not null && HallMusic.Contains(_music);

    private void SilenceHall()
    {
        if (IsHallHeard)
            _music.OrNull()?.RemoveFromPlayStack();
    }

    private void RestoreHall()
    {
        if (IsHallHeard)
            _music.OrNull()?.AddToPlayStack();
    }
}

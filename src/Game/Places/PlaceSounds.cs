using Oskel;

namespace Torvik.Places;

/// <summary>
/// Lets the music and the air of the place in which the player is fade in, and those of all others fade out. Music goes on
/// where it stopped: whoever comes home every minute does not hear the same bars every minute.
/// </summary>
public sealed class PlaceSounds : MonoSingleton<PlaceSounds>
{
    private const float FadeIn = 2.5f;
    private const float FadeOut = 1.6f;

    private readonly HashSet<OskelSoundSourceCompatibilityWrapper> _starting = [];
    private OskelSoundSourceCompatibilityWrapper[] _playing = [];

    public required OskelSoundSourceCompatibilityWrapper[] Town { get; init; }

    /// <summary>Before the doors of the caves.</summary>
    public required OskelSoundSourceCompatibilityWrapper[] Hall { get; init; }
    public required OskelSoundSourceCompatibilityWrapper[] Cave { get; init; }

    /// <summary>The echo in a cave and in the hall; under the sky there is none.</summary>
    public AudioRoom CaveRoom { get; init; } = AudioRoom.Cave;
    public AudioRoom HallRoom { get; init; } = AudioRoom.Hall;

    /// <summary>A boss has music of its own. The cave's goes on where it stopped.</summary>
    public void PlayInstead(OskelSoundSourceCompatibilityWrapper music) => Play([music], CaveRoom);

    public void PlayAgain() => PlayCave();

    protected override void OnEnable()
    {
        base.OnEnable();
        TownTrigger.OnEnterTown += PlayTown;
        TownTrigger.OnEnterHub += PlayHall;
        CaveTrigger.PlayerLocationChanged += PlayCave;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        TownTrigger.OnEnterTown -= PlayTown;
        TownTrigger.OnEnterHub -= PlayHall;
        CaveTrigger.PlayerLocationChanged -= PlayCave;
        foreach (var sound in _playing)
            sound.OrNull()?.StopSound(FadeOut);
        _playing = [];
    }

    private void PlayTown() => Play(Town, AudioRoom.None);

    private void PlayHall()
    {
        if (CaveTrigger.IsPlayerInCave)
            PlayCave();
        else
            Play(Hall, HallRoom);
    }

    private void PlayCave()
    {
        if (CaveTrigger.IsPlayerInCave)
            Play(Cave, CaveRoom);
    }

    private void Play(OskelSoundSourceCompatibilityWrapper[] sounds, AudioRoom room)
    {
        Game.Current.Audio.Room = room;
        var before = _playing;
        _playing = sounds;
        foreach (var sound in before)
        {
            if (!sounds.Contains(sound))
                Leave(sound);
        }
        foreach (var sound in sounds)
        {
            if (!before.Contains(sound))
                Enter(sound);
        }
    }

    private void Enter(OskelSoundSourceCompatibilityWrapper sound)
    {
        if (sound.LastPlayedSound is { CanEditSound: true } play)
        {
            // A fade-in that the place was left in has gone on, unheard, since it paused.
            var volume = play.IsPlaying ? play.Settings.Volume : 0;
            play.Resume();
            play.Fade(volume, sound.GetOskelSoundSource().DefaultSettings.Volume, FadeIn);
        }
        else if (_starting.Add(sound))
            sound.PlaySound(FadeIn, _ => OnStarted(sound));
    }

    /// <summary>A long piece is computed when it is first heard; the player may be elsewhere by then.</summary>
    private void OnStarted(OskelSoundSourceCompatibilityWrapper sound)
    {
        _starting.Remove(sound);
        if (!_playing.Contains(sound))
            Leave(sound);
    }

    private void Leave(OskelSoundSourceCompatibilityWrapper sound) =>
        sound.LastPlayedSound.FadeOut(
            FadeOut,
            play =>
            {
                if (!_playing.Contains(sound))
                    play.Pause();
            }
        );
}

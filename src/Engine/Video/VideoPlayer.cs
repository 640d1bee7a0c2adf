namespace Engine;

/// <summary>Plays a film into a texture, which any <see cref="RawImage"/> can show. Follows real time.</summary>
public sealed class VideoPlayer : Component
{
    /// <summary>A film starts without its sound rather than late; the sound then joins in.</summary>
    private const float SoundPatience = 0.25f;

    private AudioClip? _sound;
    private float _time;
    private float _drawnTime;
    private bool _isPreparing;
    private bool _hasFailed;

    public required VideoClip Clip { get; init; }

    /// <summary>Where the sound comes from; without one the film is silent.</summary>
    public AudioSource? Output { get; set; }

    /// <summary>The image that gets the texture as soon as there is one.</summary>
    public RawImage? Screen { get; set; }

    public bool PlayOnEnable { get; set; } = true;
    public bool IsLooping { get; set; }

    /// <summary>At most this many pictures a second; 0 draws one in every frame.</summary>
    public float FrameRate { get; set; }

    /// <summary>Raised when the first picture is there, and playing needs no further wait.</summary>
    public event Action? Prepared;

    /// <summary>Raised at the end, and at the end of each round of a loop.</summary>
    public event Action? Ended;

    /// <summary>Raised when a picture could not be drawn. Time goes on, so that the end is still reported.</summary>
    public event Action? Failed;

    public bool IsPlaying { get; private set; }

    /// <summary>The texture with the picture; null until it is prepared.</summary>
    [Runtime]
    public PixelTexture? Texture { get; private set; }

    /// <summary>Seconds since the beginning of the film.</summary>
    [Runtime]
    public float Time
    {
        get => _time;
        set
        {
            _time = Math.Clamp(value, 0, Clip.Seconds);
            StartSound();
        }
    }

    /// <summary>Loads the sound and the first picture.</summary>
    public void Prepare()
    {
        if (_isPreparing)
            return;

        _isPreparing = true;
        PrepareAsync().Forget();
    }

    /// <summary>Goes on where it stands, or after its end from the beginning.</summary>
    public void Play()
    {
        if (_time >= Clip.Seconds)
            _time = 0;
        IsPlaying = true;
        Prepare();
        StartSound();
    }

    public void Pause()
    {
        IsPlaying = false;
        if (Output.Exists())
            Output.Stop();
    }

    /// <summary>Goes back to the beginning. This is not reported as an end.</summary>
    public void Stop()
    {
        Pause();
        _time = 0;
    }

    protected override void OnEnable()
    {
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisable() => Pause();

    protected override void OnFrame()
    {
        if (Texture == null)
            return;

        if (IsPlaying)
            Advance(Engine.Time.RealDelta);
        var step = IsPlaying && FrameRate > 0 ? 0.99f / FrameRate : 0;
        if (_time != _drawnTime && MathF.Abs(_time - _drawnTime) >= step)
            Draw(Texture);
    }

    private async Job PrepareAsync()
    {
        if (Output.Exists() && Clip.Sound?.LoadAsync() is { } sound)
        {
            var end = Engine.Time.RealNow + SoundPatience;
            TakeSound(sound).Forget();
            await Until(() => sound.IsCompleted || Engine.Time.RealNow >= end);
        }

        var rows = Math.Clamp((int)Display.Current.Pixels.Y, 1, Clip.MostRows);
        var texture = new PixelTexture((int)MathF.Ceiling(rows * Clip.Size.X / Clip.Size.Y), rows);
        Draw(texture);
        Texture = texture;
        if (Screen.Exists())
            Screen.Texture = texture;
        StartSound();
        Prepared?.Invoke();
    }

    private async Job TakeSound(Task<AudioClip> loading)
    {
        _sound = await loading;
        StartSound();
    }

    private void StartSound()
    {
        if (!IsPlaying || Texture == null || _sound == null || !Output.Exists())
            return;

        Output.Clip = _sound;
        Output.Play();
        Output.Position = Math.Min((int)(_time * _sound.Hz), _sound.Samples);
    }

    private void Advance(float seconds)
    {
        _time += seconds;
        if (_time < Clip.Seconds)
            return;

        if (IsLooping)
            Time = _time % Clip.Seconds;
        else
            (_time, IsPlaying) = (Clip.Seconds, false);
        Ended?.Invoke();
    }

    private void Draw(PixelTexture texture)
    {
        _drawnTime = _time;
        if (_hasFailed)
            return;

        try
        {
            texture.Paint(canvas =>
            {
                canvas.Scale(texture.Width / Clip.Size.X, texture.Height / Clip.Size.Y);
                Clip.Draw(canvas, _time);
            });
        }
        catch (Exception error)
        {
            Fail(texture, error);
        }
    }

    private void Fail(PixelTexture texture, Exception error)
    {
        _hasFailed = true;
        Game.Current.Report(error, this);
        texture.Paint(canvas => StandIn.Paint(canvas, new(texture.Width, texture.Height)));
        Failed?.Invoke();
    }
}

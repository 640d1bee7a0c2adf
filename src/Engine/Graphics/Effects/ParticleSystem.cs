namespace Engine;

/// <summary>
/// Sparks, dust, smoke, flames, flying stones. It plays when its object is switched on and makes no garbage while it
/// runs.
/// </summary>
[Order(100)]
public sealed class ParticleSystem : Effect
{
    private static readonly PerGame<uint> Seeds = new();

    private Particle[] _particles = [];
    private ParticleSystem[] _below = [];
    private Chance _chance;
    private int _count;
    private float _time;
    private float _owed;
    private Vector3 _lastPlace;
    private bool _finished = true;

    // ---- when
    public bool PlaysAtOnce { get; set; } = true;
    public float Duration { get; set; } = 1;
    public bool Loops { get; set; }

    /// <summary>Particles a second, and those for each world unit that the object moves.</summary>
    public Between Rate { get; set; }
    public Between RateByWay { get; set; }
    public List<Burst> Bursts { get; set; } = [];
    public int MaxCount { get; set; } = 500;

    /// <summary>True if it runs on while the game is paused.</summary>
    public bool Unscaled { get; set; }

    /// <summary>
    /// Seconds that it seems to have played already when it starts: torches burn when the cave opens.
    /// </summary>
    public float Prewarm { get; set; }

    // ---- where and how they start
    public ParticleShape Shape { get; set; } = new Ball();
    public float ShapeScale { get; set; } = 1;

    /// <summary>True leaves them behind when the object moves; false takes them along.</summary>
    public bool InWorld { get; set; } = true;
    public Between Lifetime { get; set; } = 1;
    public Between Speed { get; set; } = 1;

    /// <summary>The radius in world units.</summary>
    public Between Size { get; set; } = .2f;
    public Color Color { get; set; } = Color.White;

    /// <summary>Each particle starts somewhere between the two colours.</summary>
    public Color? OtherColor { get; set; }
    public Between Angle { get; set; } = (0, 360);
    public Between Spin { get; set; }

    // ---- what becomes of them
    /// <summary>World units a second, each second; below 0 they rise.</summary>
    public float Gravity { get; set; }
    public Vector3 Wind { get; set; }

    /// <summary>How fast they lose their speed; 1 takes about two thirds in a second.</summary>
    public float Drag { get; set; }

    /// <summary>How much speed is kept when they hit the floor; 0 lets them fall through.</summary>
    public float Bounce { get; set; }
    public Func<float, float>? SizeOverLife { get; set; }
    public Gradient ColorOverLife { get; set; } = Gradient.FadeOut;
    public ParticleLook Look { get; set; } = new Puff();

    /// <summary>
    /// Raised once after each play, when the last particle of this system and those below it is gone.
    /// </summary>
    public event Action<ParticleSystem>? Finished;

    /// <summary>True while it gives off particles.</summary>
    [Runtime]
    public bool IsPlaying { get; private set; }

    /// <summary>True while it plays or has particles in the air.</summary>
    public bool IsAlive => IsPlaying || _count > 0;

    /// <summary>The particles in the air, free to be changed in place.</summary>
    public Span<Particle> Live => _particles.AsSpan(0, _count);

    /// <summary>Starts from the beginning, together with all systems below its object.</summary>
    public void Play()
    {
        PlayAlone();
        foreach (var system in _below)
            if (system.Exists())
                system.PlayAlone();
    }

    /// <summary>Gives off no more; what flies ends by itself unless it is cleared.</summary>
    public void Stop(bool clear = false)
    {
        StopAlone(clear);
        foreach (var system in _below)
            if (system.Exists())
                system.StopAlone(clear);
    }

    public void Clear()
    {
        _count = 0;
        foreach (var system in _below)
            system._count = 0;
    }

    /// <summary>Gives off this many particles now, whether it plays or not.</summary>
    public void Emit(int count)
    {
        if (_count + count > _particles.Length)
            Array.Resize(
                ref _particles,
                Math.Min(Math.Max(MaxCount, _count), Math.Max(_count + count, _particles.Length * 2))
            );
        _finished = false;
        for (var i = 0; i < count && _count < Math.Min(MaxCount, _particles.Length); i++)
            _particles[_count++] = Born();
    }

    protected override void OnCreate()
    {
        _chance = new(++Seeds.Ref);
        _below = [.. GameObject.GetAllInChildren<ParticleSystem>(inactive: true).Where(s => !ReferenceEquals(s, this))];
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _lastPlace = Transform.Position;
        if (PlaysAtOnce)
            PlayAlone();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        StopAlone(clear: true);
        _finished = true;
    }

    protected override void OnLateFrame()
    {
        var seconds = Unscaled ? Time.RealDelta : Time.Delta;
        if (seconds <= 0)
            return;

        Advance(seconds);
        if (!_finished && !IsAlive && !IsAnyAliveBelow())
        {
            _finished = true;
            Finished?.Invoke(this);
        }
    }

    /// <summary>True if a <see cref="ParticleGraphic"/> shows the particles, and the world doesn't.</summary>
    internal bool IsOnCanvas { get; set; }

    internal float SizeOf(in Particle particle) => particle.Size * (SizeOverLife?.Invoke(particle.Age) ?? 1);

    internal Color ColorOf(in Particle particle) => particle.Color * ColorOverLife.At(particle.Age);

    protected internal override void Draw(EffectBatch batch)
    {
        if (IsOnCanvas)
            return;

        var place = InWorld ? Matrix4x4.Identity : Transform.ToWorld;
        foreach (ref readonly var particle in Live)
        {
            var size = SizeOf(particle);
            var color = ColorOf(particle);
            if (size <= 0 || color.A <= 0)
                continue;

            var velocity = InWorld ? particle.Velocity : Vector3.TransformNormal(particle.Velocity, place);
            Look.Draw(batch, particle, Vector3.Transform(particle.Position, place), velocity, size, color);
        }
    }

    private void PlayAlone()
    {
        IsPlaying = true;
        _finished = false;
        _time = 0;
        _owed = 0;
        _lastPlace = Transform.Position;
        const float Step = .05f;
        for (var passed = 0f; passed < Prewarm; passed += Step)
            Advance(Step);
    }

    private void StopAlone(bool clear)
    {
        IsPlaying = false;
        if (clear)
            _count = 0;
    }

    private bool IsAnyAliveBelow()
    {
        foreach (var system in _below)
            if (system.IsActive && system.IsAlive)
                return true;
        return false;
    }

    private void Advance(float seconds)
    {
        Move(seconds);
        if (IsPlaying)
            GiveOff(seconds);
    }

    private void GiveOff(float seconds)
    {
        var end = Loops ? _time + seconds : Math.Min(_time + seconds, Duration);
        GiveOffBursts(_time, end);

        var place = Transform.Position;
        _owed += _chance.Next(Rate) * (end - _time) + _chance.Next(RateByWay) * Vector3.Distance(place, _lastPlace);
        _lastPlace = place;
        var whole = (int)_owed;
        _owed -= whole;
        var older = _count;
        Emit(whole);
        // The new particles are spread over the frame. Otherwise a fast stream would come in lumps.
        var young = Live[older..];
        for (var i = 1; i < young.Length; i++)
            young[i].Position += young[i].Velocity * (end - _time) * i / young.Length;

        _time = end;
        if (_time < Duration)
            return;

        IsPlaying = Loops;
        _time = Duration > 0 ? _time % Duration : 0;
        if (Loops)
            GiveOffBursts(0, _time);
    }

    private void GiveOffBursts(float from, float to)
    {
        foreach (var burst in Bursts)
        {
            for (var i = 0; i < burst.Times; i++)
            {
                var at = burst.At + i * burst.Every;
                if (at >= from && at < to)
                    Emit((int)MathF.Round(_chance.Next(burst.Count)));
            }
        }
    }

    private Particle Born()
    {
        Shape.Start(ref _chance, out var position, out var direction);
        if (Shape is not Skin)
            (position, direction) = Place(position * ShapeScale, direction);
        else if (!InWorld)
            (position, direction) = (Transform.ToLocalPoint(position), Transform.ToLocalDirection(direction));

        var life = _chance.Next(Lifetime);
        return new()
        {
            Position = position,
            Velocity = direction * _chance.Next(Speed),
            Color = OtherColor is { } other ? Color.Lerp(Color, other, _chance.Next()) : Color,
            Size = _chance.Next(Size),
            Life = life,
            FullLife = life,
            Angle = _chance.Next(Angle),
            Spin = _chance.Next(Spin),
            Seed = _chance.Next(),
        };
    }

    private (Vector3 Position, Vector3 Direction) Place(Vector3 position, Vector3 direction) =>
        InWorld ? (Transform.ToWorldPoint(position), Transform.ToWorldDirection(direction)) : (position, direction);

    private void Move(float seconds)
    {
        var pull = (Wind - new Vector3(0, Gravity, 0)) * seconds;
        var kept = 1 / (1 + Drag * seconds);
        var floor = Bounce > 0 ? LightGrid.Under(Transform.Position)?.Origin.Y ?? 0 : float.MinValue;
        for (var i = _count - 1; i >= 0; i--)
        {
            ref var particle = ref _particles[i];
            particle.Life -= seconds;
            if (particle.Life <= 0)
            {
                particle = _particles[--_count];
                continue;
            }

            particle.Velocity = (particle.Velocity + pull) * kept;
            particle.Position += particle.Velocity * seconds;
            particle.Angle += particle.Spin * seconds;
            if (Bounce > 0 && InWorld && particle.Position.Y < floor + particle.Size * .6f)
                HitFloor(ref particle, floor + particle.Size * .6f);
        }
    }

    private void HitFloor(ref Particle particle, float height)
    {
        particle.Position.Y = height;
        particle.Velocity.Y = MathF.Abs(particle.Velocity.Y) * Bounce;
        particle.Velocity *= new Vector3(.55f, 1, .55f);
        particle.Spin *= .5f;
    }
}

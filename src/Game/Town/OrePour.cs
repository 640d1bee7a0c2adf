using Oskel;
using Torvik.Hero;

namespace Torvik.Town;

/// <summary>
/// Shows a sale: the pile on the player's back leaps onto the counter, piece by piece. The sale itself is already done
/// when the first piece leaves, so nothing depends on this.
/// </summary>
public sealed class OrePour : Component
{
    private const int MostPieces = 36;
    private const float LongestPour = 1.4f;
    private const float Interval = 0.07f;
    private const float FlightTime = 0.42f;
    private const float SinkTime = 0.28f;
    private const float Height = 2.6f;

    private readonly List<Piece> _pieces = [];

    public required ShopController ShopController { get; set; }

    /// <summary>The middle of the counter.</summary>
    public required Transform Counter { get; set; }

    /// <summary>Half the size of the place on which the pieces land.</summary>
    public Vector2 Spread { get; set; } = new(1.4f, 0.5f);

    /// <summary>The sound of each piece; with a <see cref="RisingPitch"/> it gets higher.</summary>
    public OskelSoundSourceCompatibilityWrapper? Clink { get; set; }

    /// <summary>Particles where a piece lands.</summary>
    public ParticleSystem? Sparkle { get; set; }

    public bool IsPouring { get; private set; }

    protected override void OnEnable() => ShopController.StartedSelling += Pour;

    protected override void OnDisable()
    {
        ShopController.StartedSelling -= Pour;
        foreach (var piece in _pieces)
            piece.Rest();
        IsPouring = false;
    }

    protected override void OnFrame()
    {
        if (!IsPouring)
            return;

        IsPouring = false;
        foreach (var piece in _pieces)
        {
            if (!piece.IsBusy)
                continue;

            var wasInAir = piece.Age < FlightTime;
            piece.Age += Time.Delta;
            if (piece.Age >= FlightTime && wasInAir)
                Land(piece);
            Place(piece);
            IsPouring |= piece.IsBusy;
        }
    }

    private void Pour(ShopTransactionInfo info)
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        var load = player.Backpack.Items;
        var count = Math.Min(load.Count, MostPieces);
        var interval = Math.Min(Interval, LongestPour / Math.Max(1, count));
        for (var index = 0; index < count; index++)
        {
            // Pieces are taken from the top of the pile down.
            var source = load[load.Count - 1 - index * load.Count / count];
            if (source.Transform.GameObject.Get<MeshRenderer>() is not { } look)
                continue;

            var piece = TakePiece();
            piece.Begin(look, source.Transform, PickPlace(), -index * interval);
        }
        IsPouring = true;
    }

    private Vector3 PickPlace() =>
        Counter.ToWorldPoint(new Vector3(Dice.Range(-Spread.X, Spread.X), 0, Dice.Range(-Spread.Y, Spread.Y)));

    private void Land(Piece piece)
    {
        Clink.OrNull()?.PlaySound();
        if (!Sparkle.Exists())
            return;

        Sparkle.Transform.Position = piece.To;
        Sparkle.Play();
    }

    private static void Place(Piece piece)
    {
        if (piece.Age < 0)
            return;

        var part = Math.Min(1, piece.Age / FlightTime);
        var rise = 4 * part * (1 - part) * Height;
        var place = Vector3.Lerp(piece.From, piece.To, part) + new Vector3(0, rise, 0);
        var sunk = Math.Clamp((piece.Age - FlightTime) / SinkTime, 0, 1);
        piece.Show(place, 1 - sunk * sunk);
        if (sunk >= 1)
            piece.Rest();
    }

    private Piece TakePiece()
    {
        foreach (var piece in _pieces)
        {
            if (!piece.IsBusy)
                return piece;
        }
        var made = new Piece(GameObject);
        _pieces.Add(made);
        return made;
    }

    private sealed class Piece
    {
        private readonly GameObject _object;
        private readonly MeshRenderer _renderer = new();
        private Vector3 _scale;

        public Piece(GameObject parent) => parent.Add(_object = new GameObject("Piece") { _renderer });

        public bool IsBusy => _object.Active;

        /// <summary>The seconds since the piece left; negative while it still waits on the player's back.</summary>
        public float Age { get; set; }
        public Vector3 From { get; private set; }
        public Vector3 To { get; private set; }

        public void Begin(MeshRenderer look, Transform from, Vector3 to, float age)
        {
            (_renderer.Model, _renderer.Tint, _renderer.Glow) = (look.Model, look.Tint, look.Glow);
            (From, To, Age, _scale) = (from.Position, to, age, from.Scale);
            _object.Active = true;
            Show(From, 1);
        }

        public void Show(Vector3 place, float size)
        {
            _object.Transform.Position = place;
            _object.Transform.LocalScale = _scale * size;
        }

        public void Rest() => _object.Active = false;
    }
}

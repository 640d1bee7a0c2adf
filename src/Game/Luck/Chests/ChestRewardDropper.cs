using Torvik.Hero;
using Torvik.Items;
using Torvik.Levels;
using Torvik.Lighting;

namespace Torvik.Luck;

/// <summary>
/// Shows the content of a chest leap out. The things lie there for a moment and fly to the player. This is only a show;
/// everything is already the player's.
/// </summary>
public sealed class ChestRewardDropper : Component
{
    private const float LidSeconds = .4f;

    /// <summary>Degrees of the lid, when it is open and when it is ajar.</summary>
    private const float OpenAngle = -115;
    private const float AjarAngle = -13;

    /// <summary>World units: how far from a place its ground may be.</summary>
    private const float Beside = 2;
    private const float JoltSeconds = .25f;
    private const float JoltDegrees = 5;

    private const int MostPieces = 8;

    /// <summary>Seconds of a flash for each of the best things.</summary>
    private const float BlinkSeconds = .6f;
    private static readonly Vector3 Mouth = new(0, .9f, 0);

    private static readonly PerGame<int> Emptying = new();

    private int _flying;
    private int _nextPoint;
    private Action? _landed;

    /// <summary>The lid; null for containers without one.</summary>
    public Transform? Lid { get; init; }
    public required PointLight Ray { get; init; }

    /// <summary>A flare that flashes for epic and legendary things.</summary>
    public FlareBlink? Flare { get; init; }

    /// <summary>
    /// Creates the object that represents a thing on the ground; it moves by its <see cref="PassExpOrb"/>.
    /// </summary>
    public required Func<Prize, GameObject> MakeToken { get; init; }

    /// <summary>The colours, by <see cref="Rarity"/>.</summary>
    public required IReadOnlyList<Color> Colors { get; init; }

    public ChestRewardDropAnimationBase ChestDropAnimation { get; init; } = new ChestAnimationSortByRarity();

    /// <summary>True if things fall behind it, for a container at a wall, with its front to the wall.</summary>
    public bool IsMuseumDrop { get; set; }

    /// <summary>The places where things land in turn; if empty, they land round the chest.</summary>
    public IReadOnlyList<Transform> DropPoints { get; set; } = [];

    public Signal OnOpened { get; } = [];

    /// <summary>Raised when things of a rarity leave the chest.</summary>
    public Signal<Rarity> OnThrown { get; } = [];

    /// <summary>True while things leap out of any chest.</summary>
    internal static bool IsAnyEmptying => Emptying.Value > 0;

    /// <param name="landed">Called once: when the player has everything, or if the chest goes before that.</param>
    public void Drop(IEnumerable<Prize> prizes, Action landed)
    {
        Land();
        Emptying.Value++;
        _landed = landed;
        Run(Throw([.. prizes.SelectMany(InPieces)]));
    }

    /// <summary>Lifts the lid a little for a player who stands in front of the chest.</summary>
    public void Lift() => Lid?.LocalRotateTo(new(AjarAngle, 0, 0), LidSeconds).SetEase(Ease.OutBack);

    public void Close() => Lid?.LocalRotateTo(default, LidSeconds);

    protected override void OnDisable() => Land();

    /// <summary>Divides a prize into pieces: much money is to look like more than a little.</summary>
    private static IEnumerable<Prize> InPieces(Prize prize) =>
        Enumerable.Repeat(prize, prize.Rarity is null ? Math.Clamp((int)MathF.Sqrt(prize.Amount), 1, MostPieces) : 1);

    private void Land()
    {
        if (_landed is not { } landed)
            return;
        Emptying.Value--;
        _landed = null;
        landed();
    }

    private IEnumerator<Wait> Throw(Prize[] prizes)
    {
        Lid?.LocalRotateTo(new(OpenAngle, 0, 0), LidSeconds).SetEase(Ease.OutBack);
        OnOpened.Raise();
        yield return Wait.Seconds(LidSeconds);
        yield return Wait.For(ChestDropAnimation.DropAndAnimateItems(this, prizes));
        yield return Wait.Until(() => _flying == 0);
        Land();
    }

    /// <summary>Shows the light of a rarity, whose things leave the chest now.</summary>
    internal void Announce(Rarity rarity)
    {
        Ray.Color = Colors[(int)rarity];
        Flare?.Flare.Color = Colors[(int)rarity];
        Transform.ShakeRotation(JoltSeconds, JoltDegrees);
        OnThrown.Raise(rarity);
    }

    /// <param name="yaw">Degrees from straight ahead.</param>
    /// <param name="delay">Seconds until it is thrown.</param>
    internal void Throw(Prize prize, float distance, float yaw, float delay = 0)
    {
        var place = DropPoints.Count > 0 ? DropPoints[_nextPoint++ % DropPoints.Count].Position : At(distance, yaw);
        if (!Game.Current.Navigation.Sample(place, Beside, out var ground))
            ground = PlayerFacade.Instance?.Transform.Position ?? Transform.Position;
        var token = Game.Current.Scenes.Active.Add(MakeToken(prize));
        _flying++;
        if (prize.Rarity >= Rarity.Epic)
            Flare?.Blink(BlinkSeconds);
        token.Need<PassExpOrb>().Set(Transform.Position + Mouth, ground + Vector3.UnitY * .5f, 0, delay, End);
    }

    private Vector3 At(float distance, float yaw)
    {
        if (IsMuseumDrop)
            yaw += 180;
        var ahead = Vector3.Transform(Vector3.UnitZ, Transform.Rotation * Angles.ToRotation(new(0, yaw, 0)));
        return Transform.Position + ahead * distance;
    }

    private void End(PassExpOrb token)
    {
        _flying--;
        token.GameObject.Destroy();
    }
}
